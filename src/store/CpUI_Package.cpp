/*
 * Opens the window of a package and fills it with its products. Open picks one of two layouts by
 * the number of products, hides the other, and hands each shown product its article together with
 * its place in the list. The product writes that place into its buy button, which is how a press
 * can tell which one is meant.
 */
#include "store/CpUI_Package.h"

#include "core/Utility.h"
#include "store/Goods.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_PackageProduct)
REGISTER(CpUI_Package)

static constexpr std::string_view Pictures = "UITexture_Icon_Store";

void CpUI_PackageProduct::UpdateUI(int nPlace, const CStoreData& article) {
    if (m_utProduct) CpTweenCmd::Texture(m_utProduct, Pictures, article.IconCode);
    Utility::SetTextWithFont(m_ulTitle, article.Name[CurLanguage]);
    Utility::SetTextWithFont(m_ulMsg, article.Desc[CurLanguage]);
    Utility::SetTextWithFont(m_ulCost, Goods::PriceTag(&article));
    std::string_view strMoney = Goods::MoneyPicture(article.emoney);
    // No picture name means there is no sign to show beside the price, so the sprite is hidden.
    m_usMoney->SetActive(!strMoney.empty());
    m_usMoney->SetPicture(strMoney);
    m_Buy->Value[0] = nPlace;
    m_Buy->Owner().Get<Sprite>()->SetPicture(Goods::IsForSale(&article) ? "Button" : "ButtonGray");
}

void CpUI_Package::Open(const CPackageData& package, std::span<const Row<CStoreData>> aProduct) {
    if (!Window::Open()) return;
    // Two products also take the layout for three: places 0 and 1 are filled and place 2 is
    // switched off.
    bool bThree = aProduct.size() > 1;
    m_This->m_TwoButton.m_goRoot->SetActive(!bThree);
    m_This->m_ThreeButton.m_goRoot->SetActive(bThree);
    const Layout& layout = bThree ? m_This->m_ThreeButton : m_This->m_TwoButton;
    CpTweenCmd::Texture(layout.m_utBg, Pictures, package.szImage);
    // Runs over the places of the layout, not over the products. A place without a product is
    // hidden, and aProduct is read only below its size.
    for (std::size_t k = 0; k < layout.m_aProduct.size(); ++k) {
        layout.m_aProduct[k]->SetActive(k < aProduct.size());
        if (k < aProduct.size()) layout.m_aProduct[k]->UpdateUI(static_cast<int>(k), *aProduct[k]);
    }
}
