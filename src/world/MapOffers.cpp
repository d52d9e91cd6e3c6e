/*
 * Fills what the world map lays over the current area: the menu of difficulties, the debuff label,
 * and the clear gift as a badge and as a window. All of it reads User::CurArea, and the gift also
 * needs the state and star counts that WorldMap::Set_ClearGift_Data works out.
 * UpdataUI_ClearGift_Hud has to run before Set_ClearGift_Win, because the window takes over the
 * m_curGiftData and the star text that the badge left behind.
 */
#include "battle/Stage.h"
#include "data/KW.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "player/User.h"
#include "player/model/CItem.h"
#include "ui/CenterMsg.h"
#include "ui/slots/CpUI_ItemSlot.h"
#include "world/CpUI_WorldMap.h"
#include "world/WorldMap.h"

// What lies over the map for an area: the choice of its difficulty, what it does to heroes, and its gift.

// The difficulties

static bool IsReached(int nDifficulty) {
    // The difficulty of the furthest open area decides: if it is 1, then 0 and 1 are reached and 2
    // is not. When no such area is found, nothing is held back.
    Shared<CArea> furthest = User::GetArea(WorldMap::Get_CanMaxAreaIdx());
    return !furthest || furthest->tbl->AreaDifficulty >= nDifficulty;
}

void CpUI_WorldMap::UpdateUI_ToggleLvMenu() {
    if (!m_This) return;
    if (User::CurArea)
        m_This->m_ulExMenu->SetText(WorldMap::DifficultyName(User::CurArea->tbl->AreaDifficulty));
    for (int i = 0; i < std::ssize(m_This->m_aDifficulty); ++i)
        m_This->m_aDifficulty[i]->SetPicture(IsReached(i) ? "Button" : "ButtonGray");
    m_This->m_goExpendMenu->SetActive(m_bStageToggle);
}

void CpUI_WorldMap::Show_StageToggle() {
    if (!m_This) return;
    m_bStageToggle = !m_bStageToggle;
    UpdateUI_ToggleLvMenu();
    // The same function serves to close the menu, as a second call flips the flag back.
    OverScreen::Add([] { return IsShow() && m_bStageToggle; }, Show_StageToggle);
}

void CpUI_WorldMap::SelectDifficultLv(int nValue) {
    if (!m_This || !User::CurArea) return;
    const CAreaData& area = *User::CurArea->tbl;
    // The links are indexed by difficulty, so this check also guards the lookup further down.
    if (nValue < 0 || nValue >= std::ssize(area.AreaModeLink)) return;
    bool bSame = nValue == area.AreaDifficulty;
    if (bSame || !IsReached(nValue)) {
        // Choosing the present difficulty just closes the menu; one that isn't reached also gets a
        // message.
        if (!bSame) CenterMsg::Show(KW::Get(nValue == 2 ? "STR_MSG_DIFFICULTY_01" : "STR_MSG_DIFFICULTY_00"));
        m_bStageToggle = false;
        return UpdateUI_ToggleLvMenu();
    }
    Shared<CArea> target = User::GetArea(area.AreaModeLink[nValue]);
    if (!target) return;
    WorldMap::m_strCurAreaCode = target->code;
    m_This->UpdateUI();
    CpUI_TrayUserInfo::ChangeAreaName();
}

void CpUI_WorldMap::UpdateUI_AreaDebuff() {
    eAreaDebuffType debuff = User::CurArea->tbl->nAreaDebuff;
    // Only values from PTree up to, but without, CNT have a text; a value of 3 would ask for
    // STR_Area00003.
    bool bAny = debuff >= eAreaDebuffType::PTree && debuff < eAreaDebuffType::CNT;
    m_ulAreaDebuff->SetActive(bAny);
    if (bAny) m_ulAreaDebuff->SetText(KW::Get(fmt::format("STR_Area{:05}", static_cast<int>(debuff))));
}

// The gift

void CpUI_WorldMap::UpdataUI_ClearGift_Hud() {
    using enum WorldMap::eGiftState;
    std::string_view strGift = User::CurArea->tbl->strClearGift;
    m_curGiftData = strGift == NoGift ? nullptr : ItemTbl::GetData(strGift);
    m_goGift->SetActive(static_cast<bool>(m_curGiftData));
    if (!m_curGiftData) return;
    m_CG_Hud_Slot->UpdateData(m_curGiftData);
    m_ulCG_Hud_StarNum->SetText(
        WorldMap::m_eGfitState == Complete
            ? KW::Get("STR_Area_Clear03")
            : fmt::format("{} / {}", WorldMap::m_curStarNum, WorldMap::m_totalStarNum));
    m_goEffect->SetActive(WorldMap::m_eGfitState == Possible);
}

void CpUI_WorldMap::Set_ClearGift_Win(bool bShow) {
    using enum WorldMap::eGiftState;
    m_CG_Win_Root->SetActive(bShow && m_curGiftData);
    if (!bShow || !m_curGiftData) return;
    Shared<CItem> gift = Shared<CItem>::Make();
    gift->m_Tbl = m_curGiftData;
    m_CG_Win_Slot->UpdateMsgData(gift, User::CurArea->tbl->nClearGiftNum);
    m_ulCG_Win_Benefit->SetText(m_curGiftData->aName[CurLanguage]);
    m_ulCG_Win_StarNum->SetText(m_ulCG_Hud_StarNum->Text());
    m_usCG_Win_Btn->SetPicture(WorldMap::m_eGfitState == Possible ? "Button" : "ButtonGray");
    // Incomplete is set only while the stars are below the total, so the divisor is above zero
    // here; 12 of 30 fills 0.4.
    m_usCG_Win_Gage->SetFillAmount(WorldMap::m_eGfitState == Incomplete
                                       ? float(WorldMap::m_curStarNum) / float(WorldMap::m_totalStarNum)
                                       : 1);
}
