/*
 * Fits the interface to the shape of the screen, gives access to its roots, and supplies the
 * tweens with which parts of windows come and go. OnUpdate compares the rate of the screen with
 * m_fResRate; when they differ, UISize stores the new one and applies it to what Stretch and
 * FitClipRegion have recorded, and to the windows of PutAside. Both work from fixed values and not
 * from the current ones, so fitting again and again doesn't add up. The roots belong to the
 * instance in m_This and are none before OnCreated.
 */
#include "ui/UIMgr.h"

#include "core/Build.h"
#include "core/KV_Font.h"
#include "core/resources/ResourceMgr.h"
#include "platform/render/Canvas.h"
#include "platform/render/Renderer.h"
#include "platform/ui/Panel.h"
#include "ui/CpUIKeyWordLabel.h"
#include "ui/PutAside.h"

REGISTER(UIMgr)

namespace {

// What all windows are drawn for, in units of the interface.
constexpr float DrawnWidth = 1280, DrawnHeight = 720;

// 1 at 16:9, more on a wider screen: 2400 by 1080 gives 2400 / (1080 * 1280 / 720) = 2400 / 1920 =
// 1.25.
float RateOfScreen() {
    return static_cast<float>(Screen::Width()) /
           (static_cast<float>(Screen::Height()) * DrawnWidth / DrawnHeight);
}

// What was fitted to the screen, to be fitted anew when the screen takes another shape.
List<Ref<Object>> stretched;
struct Clipped {
    Ref<Panel> panel;
    Vec4 drawn; // its clip region in the template
};
List<Clipped> clipped;

// The scale is set, not multiplied, so a part may be stretched repeatedly; y and z become 1. Each
// part is listed once, and empty references are dropped on the way.
void Stretch(const Ref<Object>& part, float fRate) {
    if (!part) return;
    part->SetScale({fRate, 1, 1});
    std::erase_if(stretched, [&](const Ref<Object>& other) { return !other || other == part; });
    stretched.push_back(part);
}

// The region is read from the panel only at the first call, while it is still the template's.
// Later calls scale that copy, as scaling the current region would widen it each time. At rate
// 1.25 a region {0, 0, 400, 500} becomes {0, 0, 500, 500}.
void FitClipRegion(const Ref<Panel>& panel, float fRate) {
    std::erase_if(clipped, [](const Clipped& other) { return !other.panel; });
    auto found = std::ranges::find(clipped, panel, &Clipped::panel);
    if (found == clipped.end()) found = clipped.insert(found, Clipped{panel, panel->ClipRegion()});
    panel->SetClipRegion(found->drawn * Vec4(fRate, 1, fRate, 1));
}

Ref<Tween> Effect(const Ref<Tween>& tween, float fDelay) {
    tween->SetCurve(Curve::EaseOut);
    tween->SetDelay(fDelay);
    return tween;
}

// Between the middle of the parent and a place away from it.
Ref<Tween> Slide(const Ref<Object>& obj, bool bShow, const Vec2& away, float fDuration, float fDelay) {
    // The part keeps its z, so a slide doesn't move it before or behind others.
    Vec3 middle{0, 0, obj->Position().z}, outside{away, middle.z};
    Ref<TweenPosition> tween = TweenPosition::Begin(obj, fDuration, bShow ? middle : outside);
    tween->SetFrom(bShow ? outside : middle);
    return Effect(tween, fDelay);
}

}

Ref<Object> UIMgr::UICamera() { return m_This ? m_This->UI_CAMERA : nullptr; }
Ref<Object> UIMgr::UINormal() { return m_This ? m_This->UI_Normal : nullptr; }
Ref<Object> UIMgr::UIClipping() { return m_This ? m_This->UI_Clipping : nullptr; }

void UIMgr::OnCreated() {
    if (m_This) Log::Warn("중복 생성되어서는 안됩니다.");
    // Must be set before UISize, which does nothing without an instance.
    m_This = this;
    Owner().SurviveLevelLoads();
    KV_Font::Init_Font();
    UISize();
}

void UIMgr::Clear() {
    for (const Ref<Object>& root : {UINormal(), UIClipping()})
        for (Object* open : List(root->Children())) Destroy(open);
}

void UIMgr::UISize() {
    if (!m_This) return;
    m_fResRate = RateOfScreen();
    Stretch(UINormal(), m_fResRate);
    // Stretch erases from the list and appends to it, which would invalidate the iterators of a
    // loop over the list itself. So this one runs over a copy.
    for (const Ref<Object>& part : List<Ref<Object>>(stretched)) Stretch(part, m_fResRate);
    for (const Clipped& each : List<Clipped>(clipped))
        if (each.panel) FitClipRegion(each.panel, m_fResRate);
    // Only after m_fResRate is set, since PlaceAnew reads it.
    PutAside::PlaceAnew();
}

void UIMgr::OnUpdate() {
    // Comparing floats exactly works here: UISize stores the result of the same calculation, so
    // both are equal until the size of the screen changes.
    if (m_fResRate != RateOfScreen()) UISize();
}

void UIMgr::AdjustUISize(const Ref<Object>& ui) { AdjustUISize(ui, ui && ui->Tag() == "ui_clipping"); }

void UIMgr::AdjustUISize(const Ref<Object>& ui, bool bHaveClippingPannel) {
    if (!ui) return;
    Stretch(bHaveClippingPannel ? ui->Find("scale") : ui, m_fResRate);
    if (!bHaveClippingPannel) return;
    // Direct children only; each match has its own child "scale" stretched as well.
    for (Object* child : ui->Children())
        if (child->Name().find("panel_clipping") != std::string::npos)
            AdjustUISize_Clipping(child, m_fResRate);
}

void UIMgr::AdjustUISize_Clipping(const Ref<Object>& t, float fResRate) {
    Ref<Panel> panel = t ? t->Get<Panel>() : nullptr;
    if (!panel) return;
    FitClipRegion(panel, fResRate);
    Stretch(t->Find("scale"), fResRate);
}

void UIMgr::ApplyShader(const Ref<Object>& Res) {
    if (!Res || Build::IsForDevelopers()) return;
    for (const Ref<Renderer>& renderer : Res->GetAllBelow<Renderer>())
        for (const Ref<Material>& material : renderer->Materials()) {
            if (!material) continue;
            std::string_view name = material->UsedShader()->Name();
            // Where the game has no shader of that name, the material keeps the one it came with,
            // and the name is logged.
            if (Ref<Shader> shader = Shader::Find(name))
                material->SetShader(shader);
            else
                Log::Write(name);
        }
}

Ref<Tween> UIMgr::seFade(const Ref<Object>& obj, bool bShow, float fDuration, float fDelay) {
    return Effect(TweenAlpha::Begin(obj, fDuration, bShow ? 1 : 0), fDelay);
}

// Grows from 0.2 to full size or shrinks to 0.2; only growing sets its own start.
Ref<Tween> UIMgr::seScale(const Ref<Object>& obj, bool bShow, float fDuration, float fDelay) {
    constexpr float Small = 0.2f;
    Ref<TweenScale> tween = TweenScale::Begin(obj, fDuration, Vec3(bShow ? 1 : Small));
    if (bShow) tween->SetFrom(Vec3(Small));
    return Effect(tween, fDelay);
}

Ref<Tween> UIMgr::seSlideFromBottom(const Ref<Object>& obj, bool bShow, float fDist, float fDuration,
                                    float fDelay) {
    Vec2 below{0, -(fDist != 0 ? fDist : DrawnHeight / 2)};
    // Puts the part at its start at once, whatever the delay. The slides from the sides leave that
    // to the tween.
    if (bShow) obj->SetPosition({below, obj->Position().z});
    return Slide(obj, bShow, below, fDuration, fDelay);
}

Ref<Tween> UIMgr::seSlideFromLeft(const Ref<Object>& obj, bool bShow, float fDist, float fDuration,
                                  float fDelay) {
    // Without a distance it is 640, half the drawn width; the rate of the screen isn't applied.
    return Slide(obj, bShow, {-(fDist != 0 ? fDist : DrawnWidth / 2), 0}, fDuration, fDelay);
}

Ref<Tween> UIMgr::seSlideFromRight(const Ref<Object>& obj, bool bShow, float fDist, float fDuration,
                                   float fDelay) {
    return Slide(obj, bShow, {fDist != 0 ? fDist : DrawnWidth / 2, 0}, fDuration, fDelay);
}

void UIMgr::ToggleAll() {
    // Switches the camera and not the windows, so each window keeps its own active state.
    if (Ref<Object> camera = UICamera()) camera->SetActive(!camera->IsActiveSelf());
}

void UIMgr::ProcUpdate_UIKeyWordLabel(const Ref<Object>& go) {
    if (!go) return;
    for (const Ref<CpUIKeyWordLabel>& label : go->GetAllBelow<CpUIKeyWordLabel>()) label->UpdateKeyWord();
}

Task UIMgr::StartPreAsynLoad() {
    constexpr std::string_view windows =
        "pf_Party pf_Party_UnitSlot pf_Party_FriendSlot pf_Party_EndlessParty pf_Party_SkillSlot "
        "pf_UnitProfile pf_Reward_Quest pf_Friend pf_Friend_Item pf_GiftNoteBox "
        "pf_GiftNoteBox_GiftItem pf_GiftNoteBox_NoteItem pf_Inven_Item pf_Inven_Item_ItemSlot "
        "pf_Inven_Item_CardSlot pf_Quest pf_Quest_Item "
        "pf_Store pf_Store_Item pf_Book pf_Book_UnitSlot pf_Book_ItemSlot "
        "pf_Book_CardSlot pf_Book_PetSlot pf_WorldMap pf_WorldMap_StageInfo pf_WorldMap_StageSlot "
        "pf_Tooltip_Unit pf_Tooltip_Unit_UnitSlot pf_Lobby";
    // Each load is started as a task of its own and not awaited, so this function ends after one
    // frame, whether or not they are done. The instance must exist by then.
    for (const std::string& window : Split(windows, ' '))
        m_This->Start(ResourceMgr::LoadAsync("UI", window, eLoadType::AssetBundle));
    co_await NextFrame();
}
