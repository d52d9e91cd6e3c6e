/*
 * Title, sounds, counting numbers and button states that the result screens share; nothing is kept
 * here between calls, and the changes that take time are handed to CpTweenCmd.
 */
#include "rewards/result/Result.h"

#include "core/Def.h"
#include "core/resources/SoundMgr.h"
#include "platform/scene/Collider.h"
#include "ui/CpTweenCmd.h"

void Result::ShowTitle(const Ref<Picture>& title, std::string_view strName) {
    CpTweenCmd::Texture(title, "UITexture_Etc", fmt::format("{}{}", strName, Def::GetWordCode()));
}

void Result::PlayVictory() {
    SoundMgr::PlayUIEffectSound("KELD_Building_Cannon_Fire");
    SoundMgr::PlayUIEffectSound("BattleWin_1", 0.5f);
    SoundMgr::PlayUIEffectSound("BattleWin_2", 0.7f);
}
void Result::PlayDefeat() { SoundMgr::PlayUIEffectSound("BattleLose", 0.7f); }

void Result::CountUp(const Ref<Label>& label, const std::string& strText, int nValue) {
    constexpr int Steps = 10;
    constexpr float Begin = 0.2f, Step = 0.05f;
    constexpr Color Black{0, 0, 0, 1};
    // The division is in whole numbers and the remainder is in each step, so the last one lands
    // exactly on nValue: 57 shows 12, 17 and so on up to 57. From 0 to 9 the share is 0, and each
    // step shows the full number.
    for (int i = 1; i <= Steps; ++i)
        CpTweenCmd::Label(label, strText + ToText(nValue - (Steps - i) * (nValue / Steps), "n0"), Black,
                          Begin + Step * static_cast<float>(i));
}

void Result::SetReady(const Ref<Sprite>& button, bool bReady) {
    button->SetPicture(bReady ? "Btn_RN02" : "Btn_RN05");
    button->Owner().Get<Collider>()->SetEnabled(bReady);
}

void Result::ShowAt(const Ref<Object>& button, const Vec3& place) {
    button->SetActive(true);
    button->SetPosition(place);
}
