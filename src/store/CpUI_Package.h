#pragma once

#include "data/tables/PackageTbl.h"
#include "data/tables/StoreTbl.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"
#include "ui/commands/CpCmd.h"

// The window of a package on offer: one product over the whole picture, or three to choose from. See
// Package.h for when it comes.

// One of the products, with the button that buys it.
class CpUI_PackageProduct : public Component {
public:
    void UpdateUI(int nPlace, const CStoreData& article);

    Ref<Picture> m_utProduct; // none where it is all over the window
    Ref<Label> m_ulTitle, m_ulMsg, m_ulCost;
    Ref<Sprite> m_usMoney; // what pays for it, when that isn't money
    Ref<CpCmd> m_Buy;
    FIELDS(m_utProduct, m_ulTitle, m_ulMsg, m_ulCost, m_usMoney, m_Buy)
};

class CpUI_Package : public Window<CpUI_Package> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_Package", .eRoot = eUIRoot::Normal, .vPos{0, 0, -150}, .bStays = true};
    static void Open(const CPackageData& package, std::span<const Row<CStoreData>> aProduct);
    using Window::Close;

    struct Layout {
        Ref<Object> m_goRoot;
        Ref<Picture> m_utBg;
        List<Ref<CpUI_PackageProduct>> m_aProduct;
        FIELDS(m_goRoot, m_utBg, m_aProduct)
    };
    Layout m_TwoButton; // buys, or doesn't
    Layout m_ThreeButton;
    FIELDS(m_TwoButton, m_ThreeButton)
};
