/*
 * Fills the slot of each language with the same standard font.
 */
#include "core/KV_Font.h"

void KV_Font::Init_Font() { m_aFont.fill(Font::Standard()); }
