#include "lobby/CpUI_Lobby.h"

#include "core/Language.h"
#include "pending/NotBuiltYet.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/ScrollView.h"
#include "platform/ui/Sprite.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "ui/CpTweenCmd.h"
#include "ui/slots/Icon.h"

PENDING void CpUI_Lobby::UpdateUI_Alram() { NotBuiltYet(); }
PENDING void CpUI_Lobby::UpdateUI_Goldtree() { NotBuiltYet(); }
PENDING void CpUI_Lobby::UpdateHottimeUI() { NotBuiltYet(); }

// In place of the lobby: who the player is, what he has to spend, and his heroes.

class LobbyStandInHero : public Component {
public:
    void Show(const CUnitInfo& hero) {
        m_usElement->SetPicture(Icon::GetAttributeSpriteName(hero.tbl->attribute));
        m_usGrade->SetPicture(fmt::format("Img_RN_Star_{:02}", static_cast<int>(hero.tbl->grade) + 1));
        m_ulName->SetText(hero.tbl->aName[CurLanguage]);
        m_ulLevel->SetText(fmt::format("Lv.{}", hero.data.byLevel));
    }

    Ref<Sprite> m_usElement, m_usGrade;
    Ref<Label> m_ulName, m_ulLevel;
    FIELDS(m_usElement, m_usGrade, m_ulName, m_ulLevel)
};
REGISTER(LobbyStandInHero)

class LobbyStandIn : public Window<LobbyStandIn> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "LobbyStandIn", .vPos{0, 0, 100}};
    static void Show(bool bShow, bool bDestroyImmediately) {
        if (!bShow) return Close(bDestroyImmediately);
        if (Open()) m_This->UpdateUI();
    }

    void UpdateUI() {
        const USER_DATA& data = User::data;
        m_ulName->SetText(ToText(data.chName));
        m_ulLevel->SetText(fmt::format("Lv.{}", data.byLevel));
        ShowMoney(0, "Icon_Sp0000000", fmt::format("{}/{}", data.nSp, data.nSpMax));
        ShowMoney(1, "Icon_Ap0000000", fmt::format("{}/{}", data.nAp, data.nApMax));
        ShowMoney(2, "Icon_IGold0000", ToText(data.nMoney, "n0"));
        ShowMoney(3, "Icon_IGem00000", ToText(data.nGem, "n0"));
        ShowHeroes();
    }

    struct Money {
        Ref<Picture> m_utIcon;
        Ref<Label> m_ulValue;
        FIELDS(m_utIcon, m_ulValue)
    };
    Ref<Label> m_ulName, m_ulLevel;
    Array<Money, 4> m_aMoney;
    Ref<ScrollView> m_goHeroes;
    Ref<LobbyStandInHero> m_Hero; // the first one, which the others are copies of
    FIELDS(m_ulName, m_ulLevel, m_aMoney, m_goHeroes, m_Hero)

private:
    void ShowMoney(int nPlace, std::string_view strIcon, std::string_view strValue) {
        CpTweenCmd::Texture(m_aMoney[nPlace].m_utIcon, "UITexture_Icon_Item", strIcon);
        m_aMoney[nPlace].m_ulValue->SetText(strValue);
    }
    void ShowHeroes() {
        constexpr int Columns = 3, Width = 396, Height = 84;
        int nCount = 0;
        for (const Shared<CUnitInfo>& hero : User::m_aUnit) {
            if (!hero->IsValid()) continue;
            Ref<Object> line = nCount == 0 ? &m_Hero->Owner() : Copy(&m_Hero->Owner());
            if (nCount > 0) {
                line->SetParent(&m_goHeroes->Owner());
                line->SetScale(1);
                line->SetPosition(m_Hero->Owner().Position() +
                                  Vec3(nCount % Columns * Width, -(nCount / Columns) * Height, 0));
            }
            line->Get<LobbyStandInHero>()->Show(*hero);
            ++nCount;
        }
    }
};
REGISTER(LobbyStandIn)

PENDING void CpUI_Lobby::Show(bool bShow, bool bDestroyImmediately) {
    LobbyStandIn::Show(bShow, bDestroyImmediately);
}
