/*
 * Shows the window that makes one item from a base item, materials and gold, and sends the request
 * for it. Its state is the shared m_BaseItemTbl, set by the caller, and the substate of the last
 * Show; Redraw derives the whole view from these two. The make button leads to
 * ProcSendItemMake(int), which checks and asks, and then to the overload without arguments, which
 * checks once more and sends.
 */
#include "crafting/ItemMake.h"

#include "core/debug/CpDebug.h"
#include "crafting/Recipe.h"
#include "net/Net.h"
#include "net/protocol/Item.h"
#include "player/Possessions.h"
#include "rewards/CpUI_TouchScreen.h"
#include "ui/CpTweenCmd.h"
#include "ui/MsgBox.h"
#include "ui/PlaceInRow.h"
#include "ui/commands/Commands.h"

using ItemMake::eUISubState;

class CpUI_ItemMake : public Window<CpUI_ItemMake> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "ItemMake", .bFadeIn = false};

    using Window::Close;
    static void Show(eUISubState state) {
        m_UISubState = state;
        if (Open()) UpdateUI();
    }
    static void UpdateUI() {
        if (!m_This) return CpDebug::Log("m_This is Null");
        m_This->Redraw();
    }

    Ref<Object> m_BaseItem_Root, m_ResultItem_Root, m_Material;
    Ref<CpUI_ItemSlot> m_UIBaseItem, m_UIResultItem;
    Ref<Label> m_Base_Name, m_Cost;
    // Slot i shows material i of the recipe.
    Array<Ref<CpUI_ItemSlot>, Recipe::Materials> m_aUIMaterial;
    Ref<Object> m_MaterialItem_Effect; // when everything is there
    Ref<Sprite> m_usFrame, m_usBtn;

    // What was made
    Ref<Panel> m_Bg_White;
    struct sResult {
        Ref<Object> root;
        Ref<CpUI_ItemSlot> icon;
        Ref<Label> name;
        Array<Ref<Object>, 6> grade;
        FIELDS(root, icon, name, grade)
    } m_UIResult;
    Ref<CpUI_TouchScreen> m_Result_TouchScreen;
    FIELDS(m_BaseItem_Root, m_ResultItem_Root, m_Material, m_UIBaseItem, m_UIResultItem, m_Base_Name, m_Cost,
           m_aUIMaterial, m_MaterialItem_Effect, m_usFrame, m_usBtn, m_Bg_White, m_UIResult,
           m_Result_TouchScreen)

private:
    void Redraw();
    void ShowMaterials(const CItemMakeInfo* recipe);
    void Slide(bool bIn);
    void ShowResult(Row<CItemData> result);

    // Static, so it belongs to no single window object, and UpdateUI redraws in the substate that
    // Show last stored.
    static inline eUISubState m_UISubState = eUISubState::Default;
};
REGISTER(CpUI_ItemMake)

namespace {

bool CanMakeItem(const CItemMakeInfo& recipe) {
    // A recipe that results in anything but an item is refused here, even when gold and materials
    // suffice.
    return recipe.nResultType == eMakeType::Item && IsCode(recipe.resultItem) && Recipe::HasGold(recipe) &&
           Recipe::HasMaterials(recipe, ItemMake::m_BaseItemTbl);
}

}

void CpUI_ItemMake::Redraw() {
    // Drawing has a side effect here: the default state forgets the shared base item, from which
    // ProcSendItemMake finds its recipe.
    if (m_UISubState == eUISubState::Default) ItemMake::m_BaseItemTbl = nullptr;
    Row<CItemData> base = ItemMake::m_BaseItemTbl;
    Row<CItemMakeData> recipe = Recipe::Of(base);
    Row<CItemData> result = recipe ? ItemTbl::GetData(recipe->aInfo.resultItem) : nullptr;
    m_UIBaseItem->SetActive(static_cast<bool>(base));
    m_UIBaseItem->UpdateData(base);
    m_Base_Name->SetText(base ? base->aName[CurLanguage] : "");
    m_UIResultItem->SetActive(static_cast<bool>(result));
    m_UIResultItem->UpdateData(result);
    ShowMaterials(recipe ? &recipe->aInfo : nullptr);

    bool bReady = recipe && CanMakeItem(recipe->aInfo);
    m_UIResultItem->m_Mask->SetActive(!bReady);
    m_MaterialItem_Effect->SetActive(bReady);
    m_usFrame->SetPicture(bReady ? "Frame_Evolution_Results_01" : "Img_Evolution_Inactive_03_2");
    m_usBtn->SetPicture(bReady ? "Button" : "ButtonGray");
    // In the result state both sides slide out and make room for what was made. In any other state
    // ShowResult gets null, which hides it.
    Slide(m_UISubState != eUISubState::Result);
    ShowResult(m_UISubState == eUISubState::Result ? result : nullptr);
}

void CpUI_ItemMake::ShowMaterials(const CItemMakeInfo* recipe) {
    for (int i = 0; i < std::ssize(m_aUIMaterial); ++i) {
        // Slots past the recipe's count are hidden, and so are those whose code has no row in the
        // item table.
        bool bNeeded = recipe && i < recipe->nMatCount;
        Row<CItemData> item = bNeeded ? ItemTbl::GetData(recipe->material.aItem[i].code) : nullptr;
        const CpUI_ItemSlot& slot = *m_aUIMaterial[i];
        slot.Owner().SetActive(static_cast<bool>(item));
        if (!item) continue;
        m_aUIMaterial[i]->UpdateData(item);
        int nOwned = User::GetOwnedCnt(item), nNeed = recipe->material.aItem[i].nCnt;
        // With 2 owned of 5 needed this gives "[ff2222]2 / 5", where the tag colours the text;
        // with 5 owned the tag is left out.
        slot.m_Count->SetText(fmt::format("{}{} / {}", nOwned < nNeed ? "[ff2222]" : "", nOwned, nNeed));
        slot.m_Mask->SetActive(nOwned < nNeed);
    }
    // A negative price counts as 0, and without a recipe the window shows 0 without the colour
    // tag.
    int nGold = recipe ? std::max(recipe->material.nGold, 0) : 0;
    m_Cost->SetText((!recipe || Recipe::HasGold(*recipe) ? "" : "[ff2222]") + ToText(nGold, "n0"));
}

// What goes in comes from the left, what comes out from the right.
void CpUI_ItemMake::Slide(bool bIn) {
    constexpr float Width = 1280, Time = 0.3f;
    m_Material->SetActive(bIn);
    UIMgr::seSlideFromLeft(m_BaseItem_Root, bIn, Width, Time);
    UIMgr::seSlideFromRight(m_ResultItem_Root, bIn, Width, Time);
}

void CpUI_ItemMake::ShowResult(Row<CItemData> result) {
    m_Bg_White->SetActive(static_cast<bool>(result));
    m_UIResult.root->SetActive(static_cast<bool>(result));
    // Switched off before the early return, so that it doesn't stay on when there is no result to
    // show.
    m_Result_TouchScreen->SetActive(false);
    if (!result) return;
    // An earlier showing has tweened the alpha, so it's set back before the next tween begins.
    m_Bg_White->SetAlpha(1);
    CpTweenCmd::Alpha(m_Bg_White, 0.4f, 0, 0.2f);
    m_UIResult.icon->UpdateData(result);
    m_UIResult.name->SetText(result->aName[CurLanguage]);
    // Grades count from 0: grade 2 gives 3 stars, so objects 0 to 2 are on and are placed as a row
    // of three.
    int nStars = static_cast<int>(result->nGrade) + 1;
    for (int i = 0; i < std::ssize(m_UIResult.grade); ++i) {
        m_UIResult.grade[i]->SetActive(i < nStars);
        m_UIResult.grade[i]->SetX(PlaceInRow(i, nStars, 50));
    }
    m_Result_TouchScreen->Show(eCmd::Return, {}, 0);
}

void ItemMake::Show(bool bShow, eUISubState nSubState, bool bDestroyImmediately) {
    // The substate matters only for opening, and bDestroyImmediately only for closing.
    bShow ? CpUI_ItemMake::Show(nSubState) : CpUI_ItemMake::Close(bDestroyImmediately);
}

void ItemMake::ProcSendItemMake(int nResultItemIdx) {
    Row<CItemMakeData> recipe = Recipe::Of(m_BaseItemTbl);
    if (nResultItemIdx != 0 || !recipe) return;
    // Gold is looked at first: when both gold and materials are short, the player hears of the
    // gold. Whatever else stops the making gets the message about items.
    if (!CanMakeItem(recipe->aInfo))
        return MsgBox::Notice(
            KW::Get(Recipe::HasGold(recipe->aInfo) ? "STR_MSG_LACKITEM" : "HT_FRIEND_7_24"));
    if (!MsgBox::bShow()) MsgBox::Ask(KW::Get("STR_MSG_MAKINGITEM"), eCmd::ProcSendItemMake);
}

void ItemMake::ProcSendItemMake() {
    CpDebug::Log("Send Item Make");
    Row<CItemMakeData> recipe = Recipe::Of(m_BaseItemTbl);
    // Checked again, because gold and materials may have changed while the question was open.
    if (!recipe || !CanMakeItem(recipe->aInfo)) return;
    // The serial of the base item comes first and the materials follow in the recipe's order.
    // SerialOf gets the list so far, so each material is looked up with those before it known. The
    // whole list has to fit into req.aSerial.
    List<std::int64_t> aSerial{User::GetItemSerial(m_BaseItemTbl)};
    for (const Recipe::CMaterial& material : Recipe::MaterialsOf(recipe->aInfo))
        aSerial.push_back(Recipe::SerialOf(material.code, aSerial));
    ITEM_MAKE_REQ_C_TO_S req;
    std::ranges::copy(aSerial, req.aSerial.begin());
    Net::SendOnce(req);
}

void ItemMake::ItemMakeComplete() {
    if (CpUI_ItemMake::IsShow()) CpUI_ItemMake::UpdateUI();
}

void Cmd_IM_ClickMaterialItem(int, int) {}
void Cmd_ClickResultItem(int) {}
void Cmd_ClickSendItemMake(int nResult) { ItemMake::ProcSendItemMake(nResult); }
void Cmd_ProcSendItemMake() { ItemMake::ProcSendItemMake(); }
