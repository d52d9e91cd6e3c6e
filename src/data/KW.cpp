/*
 * Keeps four sets of texts apart and gives out views of them, by key and language. The Add
 * functions have to fill the tables before a look-up can find anything. Only KW::Get without a
 * language makes up a text for a missing key; the other text look-ups fall back to one constant.
 */
#include "data/KW.h"

#include "core/Language.h"
#include "data/RowMap.h"

static constexpr std::string_view none = "NONE";

static RowMap<std::string_view, CKW> texts, questTexts;
static RowMap<std::string_view, T_KW::S_TKW> tutorialTexts;
static RowMap<std::string_view, S_KW::S_TKW> storyTexts;

// Kept, because whoever asked may keep the text that it got.
static std::string_view Unknown(std::string_view KeyWord) {
    // A set never moves its elements, so views of them stay valid as more are added. A key that is
    // asked for again gets the text stored the first time.
    static std::set<std::string> unknown;
    return *unknown.insert(fmt::format("Error : string Null ({})", KeyWord)).first;
}

// The map keeps the row's address and no copy, so the row passed in must outlast it. The same
// holds for the other three tables.
void KW::Add(const CKW& text) { texts.Add(text.code, text); }
std::string_view KW::Get(std::string_view KeyWord) {
    Row<CKW> row = texts.Get(KeyWord);
    return row ? row->aText[CurLanguage] : Unknown(KeyWord);
}
std::string_view KW::Get(eLanguage type, std::string_view KeyWord) {
    // The language serves as an index into aText, so CNT and values outside the range are turned
    // away before that.
    bool isLanguage = type >= eLanguage::KR && type < eLanguage::CNT;
    Row<CKW> row = isLanguage ? texts.Get(KeyWord) : nullptr;
    return row ? row->aText[type] : none;
}

void Q_KW::Add(const CKW& text) { questTexts.Add(text.code, text); }
std::string_view Q_KW::Get(std::string_view KeyWord) {
    Row<CKW> row = questTexts.Get(KeyWord);
    return row ? row->aText[CurLanguage] : none;
}

void T_KW::Add(const S_TKW& text) { tutorialTexts.Add(text.code, text); }
std::string_view T_KW::Get(std::string_view KeyWord) {
    Row<S_TKW> row = tutorialTexts.Get(KeyWord);
    return row ? row->strText[CurLanguage] : none;
}
int T_KW::GetStrType(std::string_view KeyWord) {
    Row<S_TKW> row = tutorialTexts.Get(KeyWord);
    return row ? row->nType : -1;
}

void S_KW::Add(const S_TKW& text) { storyTexts.Add(text.code, text); }
std::string_view S_KW::Get(std::string_view KeyWord) {
    Row<S_TKW> row = storyTexts.Get(KeyWord);
    return row ? row->aText[CurLanguage] : none;
}
