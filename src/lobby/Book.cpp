#include "lobby/Book.h"

#include "data/KW.h"
#include "lobby/CpUI_Book.h"
#include "platform/base/Collate.h"
#include "player/Possessions.h"
#include "player/model/CItem.h"
#include "ui/CenterMsg.h"
#include "ui/UIMgr.h"

namespace {

using namespace Book;

// What the player has

eGrade Better(eGrade lhs, eGrade rhs) { return lhs == eGrade::CNT ? rhs : std::max(lhs, rhs); }

eGrade OwnedGrade(Row<CUnitData> unit) {
    eGrade best = eGrade::CNT;
    for (const auto* units : {&User::m_aUnit, &User::m_aPet})
        for (const Shared<CUnitInfo>& own : *units)
            if (own->IsValid() && own->tbl->strBaseCode == unit->strBaseCode)
                best = Better(best, own->tbl->grade);
    return best;
}

// Worn things lie in no list of their own.
template <class Visit> void VisitItem(const CItem& item, const Visit& visit) {
    visit(item.m_Tbl);
    for (const Own<CCard>& card : item.m_aCard) visit(card->m_Tbl);
}
template <class Visit> void VisitItems(const Visit& visit) {
    for (const auto* items : {&User::Item, &User::SoulStone})
        for (const Shared<CItem>& item : *items) VisitItem(*item, visit);
    for (const Shared<CCard>& card : User::Card) visit(card->m_Tbl);
    for (const Shared<CUnitInfo>& unit : User::m_aUnit)
        for (const Own<CItem>& item : unit->equip) VisitItem(*item, visit);
    for (const Shared<CSoulScroll>& scroll : User::aSoulScroll)
        if (scroll)
            for (const Own<CItem>& stone : scroll->m_aEquip) VisitItem(*stone, visit);
}

// The grades of a card are neighbours in the table; of anything else each is a thing by itself.
eGrade OwnedGrade(Row<CItemData> item) {
    auto isOf = [&](const CItemData& own) {
        if (item->itemType != eItemType::Card) return own.wIdx == item->wIdx;
        return own.itemType == eItemType::Card &&
               own.wIdx - static_cast<int>(own.nGrade) == item->wIdx - static_cast<int>(item->nGrade);
    };
    eGrade best = eGrade::CNT;
    VisitItems([&](Row<CItemData> own) {
        if (own && isOf(*own)) best = Better(best, own->nGrade);
    });
    return best;
}

// The pages

template <class T> struct ChapterOf {
    std::string_view strTitle;
    const List<Row<T>>& rows;
    bool bCanOwn = true;
};

template <class T> int InBookOrder(Row<T> lhs, Row<T> rhs) {
    if (lhs->nBook != rhs->nBook) return lhs->nBook < rhs->nBook ? -1 : 1;
    return CompareNames(lhs->aName[CurLanguage], rhs->aName[CurLanguage], CodeOf(CurLanguage));
}

Entry ToEntry(Row<CUnitData> unit) { return {.unit = unit}; }
Entry ToEntry(Row<CItemData> item) { return {.item = item}; }

template <class T> void Fill(eUISubState tab, std::initializer_list<ChapterOf<T>> chapters) {
    Page& page = m_aPage[tab];
    page = {};
    for (const ChapterOf<T>& chapter : chapters) {
        if (chapter.rows.empty()) continue;
        List<Row<T>> rows = chapter.rows;
        Sort(rows, InBookOrder<T>);
        Chapter written{chapter.strTitle, static_cast<int>(page.entries.size()),
                        static_cast<int>(rows.size()), chapter.bCanOwn ? 0 : -1};
        for (Row<T> row : rows) {
            Entry entry = ToEntry(row);
            if (chapter.bCanOwn) {
                entry.ownedGrade = OwnedGrade(row);
                entry.bMissing = entry.ownedGrade == eGrade::CNT;
                written.nOwned += !entry.bMissing;
            }
            page.entries.push_back(entry);
        }
        while (page.entries.size() % EntriesPerLine(tab) != 0) page.entries.emplace_back();
        page.chapters.push_back(written);
    }
}

void FillAll() {
    constexpr bool OnlyMet = false;
    Fill<CUnitData>(eUISubState::HERO, {{"STR_BOOK07", UnitTbl::m_aBook_Hero},
                                        {"STR_BOOK15", UnitTbl::m_aBook_EvilRegion},
                                        {"STR_BOOK08", UnitTbl::m_aBook_Monster, OnlyMet},
                                        {"STR_BOOK14", UnitTbl::m_aBook_Event}});
    Fill<CUnitData>(eUISubState::PET, {{"STR_BOOK13", UnitTbl::m_aBook_Pet}});
    Fill<CItemData>(eUISubState::ITEM, {{"STR_BOOK09", ItemTbl::m_aBook_Weapon},
                                        {"STR_BOOK10", ItemTbl::m_aBook_Armor},
                                        {"STR_BOOK11", ItemTbl::m_aBook_Necklace},
                                        {"STR_BOOK12", ItemTbl::m_aBook_Ring}});
    Fill<CItemData>(eUISubState::CARD, {{"STR_BOOK07", ItemTbl::m_aBook_card_hero},
                                        {"STR_BOOK08", ItemTbl::m_aBook_card_monster}});
    const auto& stones = ItemTbl::m_aBook_SoulStone;
    Fill<CItemData>(eUISubState::SOULSTONE, {{"STR_SOUL_STONE_08", stones[0]},
                                             {"STR_SOUL_STONE_09", stones[1]},
                                             {"STR_SOUL_STONE_10", stones[2]},
                                             {"STR_SOUL_STONE_11", stones[3]},
                                             {"STR_SOUL_STONE_12", stones[4]}});
}

}

void Book::Show(bool bShow) {
    if (bShow) FillAll();
    CpUI_Book::Show(bShow);
}

void Book::SetUIState(int nValue) {
    if (nValue < 0 || nValue >= std::ssize(m_aPage)) return;
    UISubState = eUISubState(nValue);
    if (CpUI_Book::m_This) CpUI_Book::m_This->UpdateUI();
}

void Book::TellEnd() { CenterMsg::Show(KW::Get("STR_BOOK_END")); }

int Book::Neighbour(const List<Entry>& entries, int nPlace, bool bNext) {
    auto nCount = static_cast<int>(entries.size());
    for (int nSteps = 1; nSteps <= nCount; ++nSteps) {
        int nNext = (nPlace + (bNext ? nSteps : nCount - nSteps)) % nCount;
        if (entries[nNext]) return nNext;
    }
    return nPlace;
}
