#include "battle/units/SkillSys.h"
#include "data/KW.h"
#include "heroes/CpUI_SkillSlot.h"
#include "heroes/CpUI_UnitModel.h"
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/UnitProfile.h"
#include "lobby/Book.h"
#include "pending/NotBuiltYet.h"
#include "tooltips/TooltipUnit.h"
#include "ui/CpTweenCmd.h"
#include "ui/slots/Icon.h"

// In place of the hero's panel: the hero in person. In the collection book the player steps through his
// grades and levels.

class HeroPanelStandIn : public Window<HeroPanelStandIn> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "HeroPanelStandIn", .vPos{0, 0, -30}, .bFadeIn = false};
    static void Show(const Shared<CUnitInfo>& unit, TooltipUnit::eState state) {
        if (!Open()) return;
        m_This->UpdateUI(*unit);
        m_This->m_Model->Show(unit);
        bool bBook = state == TooltipUnit::eState::Book;
        m_This->m_goBook->SetActive(bBook);
        Row<CUnitData> goods = Book::GoodsOf(unit->tbl);
        m_This->m_goBuy->SetActive(bBook && goods);
        if (goods) m_This->m_ulHCoin->SetText(std::to_string(goods->nHeroBuy));
    }
    using Window::Close;

    void UpdateUI(const CUnitInfo& unit) {
        m_UnitName->SetText(unit.tbl->aName[CurLanguage]);
        m_Lv->SetText(fmt::format("Lv.{}/{}", unit.data.byLevel, CUnitInfo::GetMaxLevel(unit)));
        m_ulPower->SetText(ToText(CUnitInfo::Calc_Power(unit), "n0"));
        m_usClass->SetPicture(UnitProfile::Get_ClassSpr_S(unit.tbl->classType));
        m_usElement->SetPicture(UnitProfile::Get_AttributeSpr_L(unit.tbl->attribute));
        Icon::SetStars(m_usGradeMark, unit.tbl->grade);
    }

    Ref<CpUI_UnitModel> m_Model;
    Ref<Label> m_UnitName, m_Lv, m_ulPower, m_ulHCoin;
    Ref<Sprite> m_usClass, m_usElement, m_usGradeMark;
    Ref<Object> m_goBook, m_goBuy;
    FIELDS(m_Model, m_UnitName, m_Lv, m_ulPower, m_ulHCoin, m_usClass, m_usElement, m_usGradeMark, m_goBook,
           m_goBuy)
};
REGISTER(HeroPanelStandIn)

