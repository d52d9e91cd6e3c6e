/*
 * Lays out a sheet of effects before a camera of its own: a row holds one or two effects, and each
 * effect is repeated on a fresh figure for every moment, frozen at that time. The size of the
 * sheet is worked out first, because the camera's distance, the backdrop and the places of figures
 * and names all follow from its height. Everything but the names is put on one layer, the one that
 * this camera draws.
 */
#include "EffectSheet.h"

#include "battle/presentation/CpEffectCtrl.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/units/CpActCtrl.h"
#include "core/resources/ResourceMgr.h"
#include "platform/anim/Clips.h"
#include "platform/assets/Assets.h"
#include "platform/render/Camera.h"
#include "platform/render/ParticleEffect.h"
#include "platform/render/ScenePicture.h"
#include "tour/Figures.h"

namespace {

constexpr int Layer = 30;
constexpr float Moments[] = {0.02f, 0.07f, 0.14f, 0.24f, 0.36f, 0.5f, 0.75f};

// Clips are set to the time and given speed 0, particles are paused and then simulated up to it.
// So the frames that still pass before the picture is saved don't carry the effect on.
void StandStill(const Ref<Object>& object, float time) {
    for (const Ref<ClipPlayer>& clips : object->GetAllBelow<ClipPlayer>()) {
        clips->SetTime(clips->DefaultClip(), time);
        clips->SetSpeed(clips->DefaultClip(), 0);
    }
    for (const Ref<ParticleEffect>& particles : object->GetAllBelow<ParticleEffect>()) {
        particles->Pause();
        particles->SimulateTo(time);
    }
}

// Where it sits on a unit.
Ref<Object> MarkerFor(const Ref<Object>& effect, const Ref<CpActCtrl>& body) {
    Ref<CpEffectCtrl> control = effect->Get<CpEffectCtrl>();
    // An effect without a control, or with a position not named here, sits at the unit's own
    // place.
    switch (control ? control->EffectPos : eEffectPos::eBottom) {
    case eEffectPos::eCenter: return body->Dummy_Center;
    case eEffectPos::eHead: return body->Dummy_Head;
    case eEffectPos::eFire: return body->Dummy_Fire;
    default: return &body->Owner();
    }
}

void ShowMoment(const Ref<Template>& effect, const Vec3& place, float time) {
    Ref<Object> unit = ResourceMgr::Instantiate("Unit", "Mordet0", eLoadType::AssetBundle);
    // Placed and put on its layer while inactive, so that it is switched on with both already
    // right.
    unit->SetActive(false);
    unit->SetPosition(place);
    unit->SetAngles({0, 90, 0});
    unit->SetLayerBelow(Layer);
    unit->SetActive(true);
    Ref<Object> shown = Copy(effect);
    shown->SetActive(false);
    shown->SetLayerBelow(Layer);
    Ref<CpActCtrl> body = unit->GetBelow<CpActCtrl>();
    // The unit has to stand in its place by now, since the marker's world position depends on it.
    shown->SetPosition(MarkerFor(shown, body)->WorldPosition());
    shown->SetAngles({0, 90, 0});
    if (Ref<CpEffectCtrl> control = shown->Get<CpEffectCtrl>()) control->bLoop = true;
    shown->SetActive(true);
    StandStill(shown, time);
}

// A square three times as high as the sheet, so it also fills pictures up to three times as wide
// as high. It takes the camera's rotation to face it squarely, and its low sorting order puts it
// behind the rest.
void ShowBackdrop(const Object& eye, float height) {
    Ref<ScenePicture> backdrop = Object::Make("Backdrop")->Add<ScenePicture>();
    backdrop->SetPicture(Assets::Load<Atlas>("Looks/Common"), "White");
    backdrop->SetTint({0.45f, 0.56f, 0.47f, 1});
    backdrop->SetSize(Vec2(height * 3));
    backdrop->SetSortingOrder(-100);
    backdrop->Owner().SetLayer(Layer);
    backdrop->Owner().SetRotation(eye.WorldRotation());
}

}

bool ShowEffects(const List<std::string>& names) {
    // Eight names make two effects in a row, thus 14 columns and 4 rows.
    const int EffectsInRow = names.size() > 7 ? 2 : 1;
    const Vec2 Cell(names.size() == 1 ? 5.5f : 1.9f, 2.6f); // in metres
    constexpr float Pitch = 12;
    int columns = EffectsInRow * static_cast<int>(std::size(Moments));
    int rows = (static_cast<int>(names.size()) + EffectsInRow - 1) / EffectsInRow;
    // The height must hold all rows and, at the screen's proportions, all columns. At 1280 by 720,
    // three effects need 7.8 for the rows against 13.3 * 0.5625 = 7.5 for the columns, so the rows
    // decide; a single one needs 2.6 against 21.7, so the columns do.
    float height = std::max(Cell.y * static_cast<float>(rows), Cell.x * static_cast<float>(columns) *
                                                                   static_cast<float>(Screen::Height()) /
                                                                   static_cast<float>(Screen::Width()));

    Ref<Camera> camera = Object::Make("Sheet")->Add<Camera>();
    camera->SetLayers(1u << Layer);
    camera->SetFieldOfView(10);
    camera->SetDepth(-5);
    Object& eye = camera->Owner();
    eye.SetAngles({Pitch, 0, 0});
    // Five degrees are half the field of view. At this distance the view is exactly as high as the
    // sheet in the plane through the origin, where the figures stand.
    eye.SetPosition(eye.WorldRotation() * Vec3(0, 0, -height / 2 / std::tan(glm::radians(5.0f))));

    ShowBackdrop(eye, height);

    for (int i = 0; i < std::ssize(names); ++i) {
        Ref<Template> effect = EffectMgr::GetData(names[i]);
        if (!effect) return false;
        for (int moment = 0; moment < std::ssize(Moments); ++moment) {
            // With two effects in a row, the fourth name (i = 3) at moment 2 lands in column 1 * 7
            // + 2 = 9.
            int column = i % EffectsInRow * static_cast<int>(std::size(Moments)) + moment;
            // Measured from the middle of the sheet. The feet are 0.9 of a cell below its top,
            // which leaves a little room under them.
            Vec2 at(Cell.x * (static_cast<float>(column) + 0.5f - static_cast<float>(columns) / 2),
                    height / 2 - Cell.y * (static_cast<float>(i / EffectsInRow) + 0.9f));
            Vec3 place = eye.WorldRotation() * Vec3(at, 0);
            ShowMoment(effect, place, Moments[moment]);
            // The name is written once, over the first of the effect's figures.
            if (moment) continue;
            // Turns metres on the sheet into units of a picture 720 high.
            WriteName(names[i], Vec3(at.x, at.y + Cell.y * 0.82f, 0) * 720.0f / height);
        }
    }
    return true;
}
