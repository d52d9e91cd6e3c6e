/*
 * Creates the sign over a head in the lobby, with level, name and a row of stars for the grade. It
 * returns none, and logs that, when the prefab or its component can't be had.
 */
#include "lobby/CpUI_HeadInfo_Lobby.h"

#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "core/resources/ResourceMgr.h"
#include "player/model/CUnitInfo.h"
#include "ui/Figures.h"

REGISTER(CpUI_HeadInfo_Lobby)

Ref<CpUI_HeadInfo_Lobby> CpUI_HeadInfo_Lobby::Create(int nLevel, std::string_view strLabel, eGrade grade) {
    constexpr float Width = 30; // of a star
    Ref<Object> object = ResourceMgr::Instantiate("UI", "HeadInfo_Lobby", eLoadType::AssetBundle);
    auto info = object ? object->Get<CpUI_HeadInfo_Lobby>() : nullptr;
    if (!info) {
        CpDebug::Log("CpUI_HeadInfo_Lobby 없음 Prefabs/UI/CpUI_HeadInfo_Lobby");
        return {};
    }
    // Grades count from 0, so the lowest still has one star.
    int nStars = static_cast<int>(grade) + 1;
    for (int i = 0; i < std::ssize(info->m_Grade); ++i) {
        const Ref<Object>& star = info->m_Grade[i];
        star->SetActive(i < nStars);
        // Centres the visible stars around 0: three stand at -30, 0 and 30, two at -15 and 15.
        star->SetPosition({(static_cast<float>(i) - static_cast<float>(nStars - 1) / 2) * Width,
                           star->Position().y, star->Position().z});
    }
    std::string strLevel = CUnitInfo::CheckLvMax(grade, nLevel, 0) ? AtLevel("MAX") : AtLevel(nLevel);
    Utility::SetTextWithFont(info->m_Label, fmt::format("[febb2b]{} [ffffff]{}", strLevel, strLabel));
    return info;
}
