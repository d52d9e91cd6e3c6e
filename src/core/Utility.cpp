/*
 * Makes texts fit their windows: picks a language by the letters its font knows, shrinks labels,
 * shortens names and places neighbours. Measuring uses the text and font that a label has at that
 * moment, so set the text first, then resize, then place what stands beside it. Size and position
 * are changed on the label's owner. Shared state is only read: the current language and KV_Font's
 * fonts.
 */
#include "core/Utility.h"

#include "core/KV_Font.h"
#include "core/Language.h"
#include "platform/ui/Typed.h"

namespace {

using Languages = Array<eLanguage, 5>;

// Those that have fonts of their own, the likeliest first.
const Languages& Candidates(eLanguage current) {
    using enum eLanguage;
    // The order decides ties, because GetLanguage changes its pick only for a strictly higher
    // rate. Digits that all the fonts know therefore stay with the first entry.
    static constexpr Languages korean{KR, EN, TW, CH, JP}, taiwanese{TW, EN, CH, JP, KR},
        chinese{CH, EN, JP, TW, KR}, japanese{JP, EN, CH, TW, KR}, others{EN, TW, CH, JP, KR};
    switch (current) {
    case KR: return korean;
    case TW: return taiwanese;
    case CH: return chinese;
    case JP: return japanese;
    default: return others;
    }
}

// Measures the text without a width limit by setting the width to 0 for a moment, then puts the
// old width back.
float NaturalWidth(const Ref<Label>& label) {
    int width = label->Width();
    label->SetWidth(0);
    int natural = label->Width();
    label->SetWidth(static_cast<float>(width));
    return static_cast<float>(natural);
}

float WidthOr(float fMaxWidth, int width) { return fMaxWidth == 0 ? static_cast<float>(width) : fMaxWidth; }

// To which side a neighbour goes.
float Side(Alignment alignment) {
    // A centred text has its neighbour on the right, like a left-aligned one. With 0 the neighbour
    // lands on the text's own x.
    switch (alignment) {
    case Alignment::Left:
    case Alignment::Center: return 1;
    case Alignment::Right: return -1;
    default: return 0;
    }
}

}

namespace Utility {

void SetTextWithFont(const Ref<Label>& label, std::string_view str, bool bCurLanguage, bool bUseSystemFont) {
    if (!label) return;
    if (!str.empty() && bUseSystemFont) label->SetFont(KV_Font::m_aFont[0]);
    bCurLanguage ? label->SetText(str) : label->SetText(AsTyped(str));
}

float GetFontHaveGlyphRate(const Ref<Font>& font, std::string_view str) {
    if (!font || !font->HasGlyphTable() || str.empty()) return 0;
    // The rate counts UTF-16 units, so a letter outside the basic plane counts twice. Three known
    // units of four give 0.75.
    std::u16string units = ToUtf16(str);
    auto known =
        std::count_if(units.begin(), units.end(), [&](char16_t unit) { return font->HasGlyph(unit); });
    return static_cast<float>(known) / static_cast<float>(units.size());
}

eLanguage GetLanguage(std::string_view str) {
    if (str.empty()) return CurLanguage;
    eLanguage best = CurLanguage;
    // Below any real rate, so the first candidate is taken even at 0. With KR 0.5, EN 0.5 and JP
    // 1, KR holds against EN and then loses to JP.
    float bestRate = -1;
    for (eLanguage candidate : Candidates(CurLanguage)) {
        float rate = GetFontHaveGlyphRate(KV_Font::m_aFont[candidate], str);
        if (rate <= bestRate) continue;
        best = candidate;
        bestRate = rate;
    }
    return best;
}

void ResizeLabel(const Ref<Label>& label, float fMaxWidth) {
    if (!label) return;
    fMaxWidth = WidthOr(fMaxWidth, label->Width());
    float width = NaturalWidth(label);
    Vec3 scale = label->Owner().Scale();
    // The factor replaces the old scale instead of multiplying it: a text 300 wide at scale 1 with
    // room for 200 gets 0.67 in x and y. A shorter text later doesn't make the label bigger again.
    if (width * scale.x > fMaxWidth) label->Owner().SetScale({fMaxWidth / width, fMaxWidth / width, scale.z});
}

void ResizeLabel_X(const Ref<Label>& label, float fMaxWidth) {
    if (!label) return;
    fMaxWidth = WidthOr(fMaxWidth, label->Width());
    float width = NaturalWidth(label);
    Vec3 scale = label->Owner().Scale();
    if (width > fMaxWidth) label->Owner().SetScale({fMaxWidth / width, scale.y, scale.z});
}

void ResizeLabel_Y(const Ref<Label>& label, float fMaxWidth) {
    if (!label) return;
    int lineWidth = label->LineWidth();
    fMaxWidth = WidthOr(fMaxWidth, lineWidth);
    if (fMaxWidth == 0) return; // no limit
    // Without its line width the label gives the width of the unbroken text; the old value is put
    // back at the end.
    label->SetLineWidth(0);
    auto width = static_cast<float>(label->Width());
    Vec3 scale = label->Owner().Scale();
    if (width * scale.x > fMaxWidth) label->Owner().SetScale({scale.x, fMaxWidth / width, scale.z});
    label->SetLineWidth(static_cast<float>(lineWidth));
}

std::string NameSizeOver(const Ref<Label>& label, std::string_view szName, float fMaxWidth) {
    if (label->LineWidth() != 0) return std::string(szName);
    label->SetText(szName);
    float width = static_cast<float>(label->Width()) * label->Owner().Scale().x;
    if (width <= fMaxWidth) return std::string(szName);
    int letters = Len16(szName);
    // An average letter, at least 1 wide so that the next line can't divide by 0. Ten letters 200
    // wide give 20; with room for 100 that is 5, less one for the dots, so 4 letters stay.
    int letterWidth = std::max(ToWhole<int>(width / static_cast<float>(letters)), 1);
    int fitting = ToWhole<int>(fMaxWidth / static_cast<float>(letterWidth)) - 1;
    return Cut16(szName, std::clamp(fitting, 0, letters)) + "...";
}

float GetComposeDist(Alignment alignment, const Ref<Label>& ulDest, float fCompose) {
    auto width = static_cast<float>(ulDest->Width());
    switch (alignment) {
    case Alignment::Left: return width - fCompose;
    case Alignment::Center: return width * 0.65f + fCompose;
    case Alignment::Right: return width + fCompose;
    default: return 0;
    }
}

void SetLabelPos_Auto(Alignment alignment, const Ref<Label>& ulDest, const Ref<Label>& ulTarget,
                      float fCompose) {
    if (!ulDest || !ulTarget) return;
    // This moves the neighbour only in x. Its depth is copied next, and its height stays.
    SetLabelPos(alignment, ulDest, ulTarget, GetComposeDist(alignment, ulDest, fCompose));
    ulTarget->Owner().SetZ(ulDest->Owner().Position().z);
}

Vec3 SetLabelPos(Alignment alignment, const Ref<Label>& ulDest, const Ref<Label>& ulTarget, float fDist) {
    if (!ulDest) return Vec3(0);
    ulTarget->Owner().SetX(ulDest->Owner().Position().x + Side(alignment) * fDist);
    return ulTarget->Owner().Position();
}

void SetWidgetPosFromWidget(Alignment alignment, const Ref<Widget>& root, const Ref<Widget>& target,
                            float fCompose) {
    float x = root->Owner().Position().x;
    auto width = static_cast<float>(root->Width()), targetWidth = static_cast<float>(target->Width());
    // A pivot is the share of the width that lies left of the position. To the right, with root at
    // 0 and 100 wide, target 40 wide, both pivots 0.5 and a gap of 5, target goes to 50 + 20 + 5 =
    // 75.
    float pivot = root->PivotOffset().x, targetPivot = target->PivotOffset().x;
    if (alignment == Alignment::Right)
        target->Owner().SetX(x + width * (1 - pivot) + targetWidth * targetPivot + fCompose);
    else if (alignment == Alignment::Left)
        target->Owner().SetX(x - width * pivot - targetWidth * targetPivot - fCompose);
}

void SetLayer(const Ref<Object>& obj, eLayer layer, bool bChild) {
    if (!obj) return;
    if (bChild)
        obj->SetLayerBelow(static_cast<int>(layer));
    else
        obj->SetLayer(static_cast<int>(layer));
}

void Rotate_Y(Vec3& vec, float radian) {
    float sine = std::sin(radian), cosine = std::cos(radian);
    // Assigned as a whole, so both sums use the old x and z. A quarter turn takes (0, 0, 1) to (1,
    // 0, 0).
    vec = {vec.x * cosine + vec.z * sine, vec.y, vec.z * cosine - vec.x * sine};
}

}
