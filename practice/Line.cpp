/*
 * Chooses the text by the system's language at each conversion, and takes the first text where
 * that language has none.
 */
#include "practice/Line.h"

#include "platform/app/System.h"

Line::operator std::string_view() const {
    SystemLanguage language = System::Language();
    std::string_view own = language == SystemLanguage::Korean   ? korean
                           : language == SystemLanguage::German ? german
                                                                : english;
    return own.empty() ? english : own;
}
