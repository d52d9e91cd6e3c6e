/*
 * Finds labels that still read English after the game has been changed to German. The texts of the
 * data tables are stripped to their bare words and kept in one set for each language; what German
 * has too is taken out of the English set, and every active label is stripped in the same way and
 * looked up in the rest. ChangeToGerman fills the sets, so a Check before it finds nothing.
 */
#include "tour/Tongue.h"

#include "data/KW.h"
#include "data/Table.h"
#include "data/tables/ItemTbl.h"
#include "data/tables/StageTbl.h"
#include "data/tables/UnitTbl.h"
#include "platform/ui/Label.h"
#include "tour/Windows.h"

using Tongue::WordsOf;

namespace {

std::set<std::string> english, german;

void Learn(const LocalText& text) {
    constexpr std::size_t Shortest = 4; // others are units and signs
    // Counted after stripping: "Lv. {0}" leaves "Lv.", three bytes, and isn't learnt.
    if (std::string words = WordsOf(text[eLanguage::EN]); words.size() >= Shortest) english.insert(words);
    german.insert(WordsOf(text[eLanguage::DE]));
}

void LearnAll() {
    for (std::string_view table : {"_bin_StringData", "_bin_QuestStrData"})
        DataTblMgr::Load<CKW>(table, [](const CKW& row) { Learn(row.aText); });
    DataTblMgr::Load<CItemData>("_bin_ItemData", [](const CItemData& row) { Learn(row.aName); });
    DataTblMgr::Load<CUnitData>("_bin_CharData", [](const CUnitData& row) { Learn(row.aName); });
    DataTblMgr::Load<CStageData>("_bin_StageData", [](const CStageData& row) { Learn(row.Name); });
    // Words that are the same in both languages would be reported in a German window too. This
    // waits for the last table, as any row may bring the German twin.
    std::erase_if(english, [](const std::string& words) { return german.contains(words); });
}

}

// "[FF0000]Win {0} of 10" gives "Winof". Tables and labels both pass through here, so a number
// filled in later doesn't spoil the match.
std::string Tongue::WordsOf(std::string_view text) {
    std::string words;
    bool bMark = false;
    for (char letter : text) {
        if (letter == '[' || letter == '{') bMark = true;
        if (!bMark && !isdigit(static_cast<unsigned char>(letter)) &&
            !isspace(static_cast<unsigned char>(letter)))
            words += letter;
        // Only after the letter was judged, so that the closing bracket is dropped as well.
        if (letter == ']' || letter == '}') bMark = false;
    }
    return words;
}

void Tongue::ChangeToGerman() {
    LearnAll();
    List<eLanguage> list = LanguagesFrom(CurLanguage);
    Press(eCmd::TUI_OpenPopupMenu);
    Press(eCmd::ShowOption, 1);
    Press(eCmd::OPT_ChangeTab, 0);
    Press(eCmd::OPT_SHOW_LANGUAGE);
    Press(eCmd::OPT_LANGUAGE, static_cast<int>(std::ranges::find(list, eLanguage::DE) - list.begin()));
    Press(eCmd::ShowOption, 0);
}

void Tongue::Check(std::string_view strPicture) {
    for (const Ref<Label>& label : UIMgr::Instance()->Owner().GetAllBelow<Label>(Inactive::Skip))
        if (english.contains(WordsOf(label->Text())))
            Log::Error(fmt::format("{} still says in English: {}", strPicture, label->Text()));
}
