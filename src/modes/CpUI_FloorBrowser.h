#pragma once

#include "heroes/CpUI_UnitIcon.h"

// Dungeons of several floors, of which each opens when the one below has been won. The player chooses a
// dungeon, looks at its floors and at who waits there, and goes in. The windows of the labyrinth and of the
// event dungeons are made of this; each says what its dungeons are:
//
//     m_This->m_Floors->Show(Dungeons());

struct CDungeons {
    // The player's choice, which lasts as long as the game runs. He sees a dungeon for the first time at the
    // lowest floor that he hasn't won.
    int& m_nCurDungeonType;
    int& m_nCurFloor;
    bool m_bFirstEnter = true;

    struct CLook {
        std::string_view strName, strPicture;
        std::string_view strEffect = ""; // what its element does
    };
    std::span<const CLook> aLook; // by dungeon
    std::string_view strFloor;    // the text of a floor's number
    int (*CountFloors)(int nDungeon);
    int (*CountCleared)(int nDungeon);
    Row<CStageData> (*GetFloor)(int nDungeon, int nFloor); // none where the tables have a gap

    bool IsCleared(int nFloor) const { return nFloor < CountCleared(m_nCurDungeonType); }
    bool IsOpen(int nFloor) const { return nFloor <= CountCleared(m_nCurDungeonType); }
    bool Exists(int nFloor) const { return nFloor >= 0 && nFloor < CountFloors(m_nCurDungeonType); }
    Row<CStageData> Chosen() const;
    // The chosen floor; none, and the player is told, when he can't go there yet.
    Row<CStageData> Enter() const;
    void ChooseLowest();
};

class CpUI_DungeonSlot : public Component {
public:
    Ref<Sprite> m_usSelectBackGround;
    Ref<Object> m_utSelectArrow;
    Ref<Label> m_ulDungeonName;
    FIELDS(m_usSelectBackGround, m_utSelectArrow, m_ulDungeonName)
};

class CpUI_FloorBrowser : public Component {
public:
    void Show(CDungeons& dungeons);

    // Touches. Those that come too fast are passed over.
    void BtnDownAndSelectDungeon(int nDungeonKind);
    void BtnDownPrevFloor() { MoveBy(-1); }
    void BtnDownNextFloor() { MoveBy(1); }
    OPERATIONS(BtnDownAndSelectDungeon, BtnDownPrevFloor, BtnDownNextFloor)

    List<Ref<CpUI_DungeonSlot>> m_aDungeonListItem;
    Ref<Picture> m_utDungeon; // what it looks like there
    Ref<Label> m_ulDungeonName, m_ulDungeonEffect, m_ulFloorName;
    Ref<Label> m_ulPrevFloor, m_ulSelectFloor, m_ulNextFloor, m_ulSliderFloor;
    Ref<Object> m_utClearMark;
    Ref<Object> m_goPrev, m_goNext; // not shown where the way ends
    Ref<Label> m_ulPower;
    Array<Ref<CpUI_UnitIcon>, 5> m_aUnitIcon;
    Ref<Sprite> m_usEnter;
    FIELDS(m_aDungeonListItem, m_utDungeon, m_ulDungeonName, m_ulDungeonEffect, m_ulFloorName, m_ulPrevFloor,
           m_ulSelectFloor, m_ulNextFloor, m_ulSliderFloor, m_utClearMark, m_goPrev, m_goNext, m_ulPower,
           m_aUnitIcon, m_usEnter)

private:
    bool CanTouchTime();
    void ShowDungeon();
    void ShowFloor();
    void ShowNumber(const Ref<Label>& label, int nFloor, const Color& color);
    void MoveBy(int nFloors);
    void SlideNumbers(int nDirection);

    CDungeons* m_Dungeons = nullptr;
    float m_fTouchTime = 0;
};
