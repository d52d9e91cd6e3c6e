#pragma once

// A text as its reader sees it: a letter together with its accents, vowels and tones. Letters are measured,
// drawn and broken into lines one by one. Words whose letters join, or run from right to left, count as one.

struct Letter {
    std::string_view text;
    char32_t character = 0; // the one that its marks belong to
    bool hasMarks = false;  // or is a whole word

    bool IsBlank() const {
        return character == ' ' || character == '\t' || character == 0x200B || character == 0x3000;
    }
};

bool RunsFromRightToLeft(char32_t character);

// Takes off the letter that a text begins with; the text must not be empty.
Letter TakeLetter(std::string_view& text);

// Whether a line may end between two letters that follow each other.
bool MayBreakBetween(const Letter& before, const Letter& after);
