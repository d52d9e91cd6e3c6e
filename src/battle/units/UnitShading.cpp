/*
 * Chooses a unit's shader and main colour from its state, its kind, the stage and the graphics
 * option, and writes them into the figure's materials. ApplyUnitShader makes the choice, the
 * ApplyShader overloads carry it out, and both they and the fades reach the materials through
 * ForEachMaterial. ProcAlpha changes only the alpha, over several frames, in a task kept in
 * m_EtorAlpha. Stage::SetShadowOption has the choice made anew for both sides.
 */
#include "account/Option.h"
#include "battle/Stage.h"
#include "battle/stage/Director.h"
#include "battle/stage/Highlight.h"
#include "battle/units/CUnit.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "core/Utility.h"
#include "platform/render/Renderer.h"
#include "platform/tasks/Clock.h"
#include "ui/CpAlphaFade.h"

// How a figure is lit: plain, glowing at its rim, or transparent. The shadow and the dust below it, and the
// effects around it, keep their own looks.

namespace {

// A material counts as part of the figure only while it wears one of these four. A shader given to
// ApplyShader has to be among them, or later calls would no longer find the material.
bool IsUnitShader(const Ref<Shader>& shader) {
    return shader == CUnit::m_BasicShader || shader == CUnit::m_RimLight ||
           shader == CUnit::m_TransparentShader || shader == CUnit::m_SelfIlluminShader;
}

// The materials that the figure is drawn with.
template <class Change> void ForEachMaterial(const Ref<Object>& model, const Change& change) {
    if (!model) return;
    auto isOfFigure = [](const Ref<Material>& material) {
        return material && IsUnitShader(material->UsedShader());
    };
    // OwnMaterials() is asked for only where at least one material matches, so other renderers are
    // left alone.
    for (const Ref<Renderer>& part : model->GetAllBelow<Renderer>())
        if (std::ranges::any_of(part->Materials(), isOfFigure))
            for (const Ref<Material>& material : part->OwnMaterials())
                if (isOfFigure(material)) change(*material);
}

void ChangeAlpha(Material& material, float fAlpha) {
    Color color = material.ColorOf();
    color.a = fAlpha;
    material.SetColor(Material::MainColor, color);
}

Color ColorOf(eAttribute attribute) {
    static constexpr Array<Color, 5> colors{Color{25 / 255.f, 200 / 255.f, 25 / 255.f, 0.5f},
                                            Color{1, 100 / 255.f, 100 / 255.f, 0.5f},
                                            Color{200 / 255.f, 200 / 255.f, 50 / 255.f, 0.5f},
                                            Color{1, 1, 1, 0.5f}, Color{0, 135 / 255.f, 1, 0.5f}};
    bool bKnown = attribute >= eAttribute(0) && attribute < eAttribute::CNT;
    return bKnown ? colors[attribute] : Color{88 / 255.f, 88 / 255.f, 88 / 255.f, 1};
}

Color ColorOfStage() {
    return ColorOf(Stage::m_Stage && Stage::m_Stage->tbl ? Stage::m_Stage->tbl->attribute : eAttribute::CNT);
}

Task FadeTo(Ref<Object> model, float fTarget, float fSpeed) {
    std::optional<float> fAlpha;
    // The first material found gives the starting alpha for all of them. Without any, fAlpha stays
    // empty and the task ends at once.
    ForEachMaterial(model, [&](const Material& material) {
        if (!fAlpha) fAlpha = material.ColorOf().a;
    });
    fTarget = std::clamp(fTarget, 0.0f, 1.0f);
    while (fAlpha && *fAlpha != fTarget && model) {
        float fStep = fSpeed * Clock::Delta();
        // Moves towards the target by at most one step and lands on it exactly, so the comparison
        // above can end the loop: from 1 to 0.4 in steps of 0.25 it goes 0.75, 0.5, 0.4.
        fAlpha = std::clamp(fTarget, *fAlpha - fStep, *fAlpha + fStep);
        ForEachMaterial(model, [&](Material& material) { ChangeAlpha(material, *fAlpha); });
        co_await NextFrame();
    }
}

}

void CUnit::ApplyShader(const Ref<Shader>& shader) {
    // The same shader isn't set twice. The overloads below still write their alpha or colour when
    // this returns early.
    if (!shader || shader == m_CurShader) return;
    m_CurShader = shader;
    ForEachMaterial(m_GameObject, [&](Material& material) { material.SetShader(shader); });
}

void CUnit::ApplyShader(const Ref<Shader>& shader, float fAlpha) {
    if (!shader || !m_GameObject) return;
    ApplyShader(shader);
    SetAlpha(fAlpha);
}

void CUnit::ApplyShader(const Ref<Shader>& shader, const Color& color) {
    if (!shader || !m_GameObject) return;
    ApplyShader(shader);
    ForEachMaterial(m_GameObject, [&](Material& material) { material.SetColor(Material::MainColor, color); });
}

void CUnit::SetAlpha(float fAlpha) {
    ForEachMaterial(m_GameObject, [&](Material& material) { ChangeAlpha(material, fAlpha); });
}

void CUnit::ProcAlpha(float fAlpha, float fSpeed) {
    // A fade still running would go on writing its own alpha against the new one.
    m_EtorAlpha.Stop();
    if (m_ActCtrl) m_EtorAlpha = m_ActCtrl->Start(FadeTo(m_GameObject, fAlpha, fSpeed));
}

void CUnit::ApplyUnitShader() {
    if (!m_GameObject || !Tbl()) return;
    if (!m_BasicShader) Initialize();
    Utility::SetLayer(m_GameObject, eLayer::Unit, true);
    // The first case that fits wins, so the order is the priority: highlight, Hall of Heroes,
    // death, Labyrinth, named, hidden, plain. A dead named enemy in the Labyrinth thus gets the
    // look of the dead, not the rim light.
    if (eHighlightLook look = Stage::HighlightLookOf(this); look != eHighlightLook::AsEver) {
        constexpr Color Glow{0.7f, 0.7f, 0.7f, 1};
        // Otherwise a running fade would overwrite the alpha of the highlight.
        m_EtorAlpha.Stop();
        return look == eHighlightLook::Glowing ? ApplyShader(m_SelfIlluminShader, Glow)
                                               : ApplyShader(m_TransparentShader, 0.15f);
    }
    bool bDead = m_eUnitState == eUnitState::Die, bPoor = Option::GetGraphicType() == 2;
    bool bEnemy = m_eUnitType == eUnitType::Enemy, bNamed = Tbl()->byNamed == 1;
    bool bFelledBoss = bDead && Stage::Boss() == this;
    // Here enemies stay plain even when dead, except the boss, who goes on to the look of the dead
    // below.
    if (bEnemy && Stage::StageType() == eStageType::HallOfHeroes && !bFelledBoss)
        return ApplyShader(m_BasicShader, 0.0f);
    if (bDead) return ApplyShader(m_TransparentShader, Color{1, 1, 1, 0.4f});
    if (bEnemy && Stage::StageType() == eStageType::Labyrinth)
        return bPoor ? ApplyShader(m_BasicShader, 0.0f) : ApplyShader(m_RimLight, ColorOfStage());
    if (bNamed)
        return bPoor ? ApplyShader(m_BasicShader, Color{0.7f, 0.7f, 0.7f, 0})
                     : ApplyShader(m_RimLight, ColorOf(Tbl()->attribute));
    if (IsUnder(eContEff::Hide)) {
        CpAlphaFade::End(m_GameObject);
        return ApplyShader(m_TransparentShader, 0.5f);
    }
    ApplyShader(m_BasicShader, Color{1, 1, 1, 0});
}

void Stage::SetShadowOption(int nType) {
    for (const List<Ref<CUnit>>* side : {&UnitMgr::Allies(), &UnitMgr::Enemies()})
        for (const Ref<CUnit>& unit : *side) {
            if (unit->m_CircleShadow) unit->m_CircleShadow->SetActive(nType < 1);
            unit->ApplyUnitShader();
        }
}
