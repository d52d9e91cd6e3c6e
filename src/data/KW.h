#pragma once

#include "core/Language.h"

// All texts of the game, by key, in the language that the player has chosen. They last as long as the
// program: show them, or fill in their places with Format.
//
//     m_ulTitle->SetText(KW::Get("STR_OK"));
//
// There are four tables: what windows and messages say (KW), quests (Q_KW), the tutorial (T_KW), and the
// lines at the start of a battle (S_KW).

struct CKW {
    std::string_view code;
    LocalText aText;
    FIELDS(code, Lines(aText))
};

namespace KW {

// An unknown key gives a text that shows it.
std::string_view Get(std::string_view KeyWord);
// "NONE" when the key or the language is unknown.
std::string_view Get(eLanguage type, std::string_view KeyWord);

void Add(const CKW& text);

}

namespace Q_KW {

// "NONE" for an unknown key, as in all tables below.
std::string_view Get(std::string_view KeyWord);

void Add(const CKW& text);

}

namespace T_KW {

struct S_TKW {
    std::string_view code;
    int nType = 0;
    LocalText strText;
    FIELDS(code, nType, Lines(strText))
};

std::string_view Get(std::string_view KeyWord);
// 1 when the text has a place for the player's name, -1 for an unknown key.
int GetStrType(std::string_view KeyWord);

void Add(const S_TKW& text);

}

namespace S_KW {

struct S_TKW {
    std::string_view code;
    LocalText aText;
    FIELDS(code, aText)
};

std::string_view Get(std::string_view KeyWord);

void Add(const S_TKW& text);

}
