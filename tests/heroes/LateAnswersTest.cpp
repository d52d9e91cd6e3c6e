/*
 * Checks what happens when the server answers after the player has stopped waiting. A command puts
 * up a question, agreeing sends the request, the connecting window times out, and only then is the
 * request taken from the server and answered. Such an answer must still be booked, but it may not
 * close windows, replace a question or spend anything a second time. The works table supplies
 * requests of many kinds to the general tests, while the later ones follow a single kind through a
 * particular mix-up. Within a test all steps share one player, so what one has spent is gone for
 * the next.
 */
#include "crafting/CardMix.h"
#include "crafting/CpUI_Exchange_Essence.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "crafting/ItemUpgrade.h"
#include "crafting/SoulStoneMix.h"
#include "heroes/AbilitySources.h"
#include "heroes/CpUI_UnitEnchant.h"
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitEnchant.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitProfile.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "party/CpUI_Party.h"
#include "party/SellUnit.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/RefreshStore.h"
#include "support/AnsweredTest.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/CpUI_SelectBox.h"
#include "ui/commands/Commands.h"

namespace {

using enum eTTSide;

// Finds the first valid unit with this code. The result is dereferenced unchecked, so a unit that
// may be sold or eaten during a test must have its serial noted beforehand.
Shared<CUnitInfo> Hero(std::string_view strCode) {
    return *std::ranges::find_if(User::m_aUnit,
                                 [&](auto& unit) { return unit->IsValid() && unit->tbl->Code == strCode; });
}
template <class T> Shared<T> In(const List<Shared<T>>& places, std::string_view strCode, int nth = 0) {
    // The count runs down only on items that are valid and have the right code, because it stands
    // last in the condition. With nth = 2 the first two matches are passed over and the third is
    // returned; with fewer matches the result is null.
    for (const Shared<T>& thing : places)
        if (thing->IsValid() && thing->m_Tbl->code == strCode && nth-- == 0) return thing;
    return nullptr;
}

void Do(eCmd command, int nValue = 0) { CpCmd::ProcessCmd(command, std::array{nValue}); }
// For heroes only, as it also sets the kind. A pet has to be chosen by the two calls with its own
// kind.
void Choose(std::string_view strHero) {
    Growth::Choose(Hero(strHero)->data.Serial);
    Growth::SetKind(eUnitDataType::Human);
}
// These commands act on the item of the panel they are pressed in, so the panel is opened first
// and handed over with the command.
void PressOn(eCmd command, const Shared<CItem>& item, int nValue = 0) {
    Ref<TooltipItem> panel = TooltipItem::Show(item, TooltipItem::eUIState::Default, Right);
    CpCmd::ProcessCmd(command, std::array{nValue}, {}, panel);
}

// Answers come when the player has given up waiting for them.
class LateAnswersTest : public AnsweredTest {
protected:
    // 30.2 seconds are enough for the connecting window to give up. The request stays with the
    // server unanswered, which is what the tests need.
    void GiveUpWaiting() {
        AdvanceFor(30.2f);
        EXPECT_FALSE(CpUI_Connecting::IsShow());
    }
    static void SayYesToAll() {
        // Some works ask more than once. The limit of three keeps a question that returns after
        // each Yes from looping forever.
        for (int i = 0; i < 3 && MsgBox::bShow(); ++i) SayYes();
    }
    static bool IsAskedWhetherToReload() {
        return MsgBox::bShow() && MsgBox::m_This->m_Msg->Text() == KW::Get("STR_NOANSWER");
    }
    void AgreeAndGiveUpWaiting(void (*ask)()) {
        // A box left from earlier would take the Yes meant for this work, so it is closed first.
        // The last call likewise removes whatever box the wait has left.
        MsgBox::Close(true);
        ask();
        SayYesToAll();
        GiveUpWaiting();
        MsgBox::Close(true);
    }
    void AnswerAll() {
        // Takes the requests away from the server, so a second call answers only what was sent
        // since. One request can have several replies, and they are handled in their order.
        for (const PACKET& request : server.TakeRest())
            for (const PACKET& reply : Answers::To(request)) Net::Handle(LINE::GAME, reply);
    }
    // Names in a set make the comparison independent of the order in which windows lie on top of
    // each other.
    static std::set<std::string> OpenWindows() {
        std::set<std::string> names;
        for (const Ref<Object>& root : {UIMgr::UINormal(), UIMgr::UIClipping()})
            for (Object* window : root->Children())
                if (window->IsActive()) names.insert(window->Name());
        return names;
    }
    // The works cost or bring different things, so currencies, the number of units and the free
    // bag slots are compared together: a difference in any of them shows that an answer was
    // booked, and equality that nothing more was paid.
    static auto Purse() {
        return std::array<int, 6>{User::data.nMoney, User::data.nGem,    User::data.nGp,
                                  User::data.nHCoin, User::GetUnitCnt(), User::GetEmptyItemSlotCnt()};
    }
};

// The work is a plain function pointer, so its lambda can capture nothing and looks up its units
// and items anew at each call. This matters where it is asked a second time.
struct Work {
    std::string_view strName;
    void (*ask)();
};
// The order counts: the first four are the ways a single hero grows, and one test takes just
// these. The names are used for lookup as well as for messages.
constexpr Work works[] = {
    {"enchanting",
     [] {
         Growth::Choose(User::m_aUnit[5]->data.Serial);
         Do(eCmd::UEN_OpenUnitEnchant);
         Do(eCmd::UEN_ClickUnitEnchant);
     }},
    {"evolution",
     [] {
         Choose("Hestrid03");
         Do(eCmd::UE_OpenUnitEvolution);
         Do(eCmd::UE_ClickResultUnit);
     }},
    {"succession",
     [] {
         Choose("Hestrid04");
         Do(eCmd::US_OpenUnitSuccession);
         Do(eCmd::US_ClickSuccession);
     }},
    {"transcendence",
     [] {
         Choose("Sivra0005");
         Do(eCmd::UT_OpenUnitTranscendence);
         // The material is put in directly, after the window has been opened, instead of being
         // picked from a list.
         UnitTranscendence::m_MaterialUnit = Hero("EventCh04")->data.Serial;
         Do(eCmd::UT_ClickTranscendence);
     }},
    {"feeding",
     [] {
         Choose("Maristan0");
         UIMgr::Show(eUI::UnitUpgrade);
         UnitUpgrade::m_MaterialUnitList.Put(Hero("Wickett00")->data.Serial);
         Do(eCmd::UpgradeUnit);
     }},
    {"a skill",
     [] {
         UnitProfile::m_UnitInfo = User::GetUnitAt(0);
         UIMgr::Show(eUI::UnitProfile);
         UnitProfile::SendSkillLvUp(0);
     }},
    {"medals",
     [] {
         UnitProfile::m_UnitInfo = User::GetUnitAt(0);
         UIMgr::Show(eUI::UnitProfile);
         Do(eCmd::TU_OpenMedalUpgrade);
         MedalUpgrade::ProcSelectItemInInvenItemPopUp(User::Medal[0]);
         // The popup asks how many medals to use; one is typed in and confirmed before the upgrade
         // itself is requested.
         CpUI_SelectBox::m_This->m_upInput->SetText("1");
         CpUI_SelectBox::Select();
         Do(eCmd::TU_SendMedalUpgrade);
     }},
    {"enhancing",
     [] {
         ItemUpgrade::Begin(In(User::Item, "WeapA0002"));
         ItemUpgrade::ProcSelectItemInInvenItemPopUp(In(User::Item, "UpStone01"));
         ItemUpgrade::SendUpgradeItem();
     }},
    {"new runes",
     [] {
         PressOn(eCmd::TI_ItemResetOption, In(User::Item, "WeapA0002"));
         Do(eCmd::ItemResetOp, 0);
     }},
    {"a source", [] { PressOn(eCmd::TI_ItemDismantle, In(User::Item, "RingB0000")); }},
    {"a socket",
     [] {
         UIMgr::Show(eUI::Inven_Item);
         PressOn(eCmd::TI_UnlockCardSlot, In(User::Item, "WeapA0002"), 1);
     }},
    {"a card",
     [] {
         CardMix::Show(true);
         // The same code is looked up with a rising count, which yields three different cards and
         // not one card three times.
         for (int i = 0; i < 3; ++i) CardMix::ProcSelectCardInInvenCardPopUp(In(User::Card, "CardMa000", i));
         CardMix::SendCardMix();
     }},
    {"a soul stone",
     [] {
         SoulStoneMix::Show(true);
         for (int i = 0; i < 3; ++i)
             SoulStoneMix::ProcSelectSoulStoneInInvenItemPopUp(In(User::SoulStone, "SoulF0000", i));
         SoulStoneMix::SendSoulStoneMix();
     }},
    {"a design",
     [] {
         TooltipItem::Show(In(User::Item, "Design006"), TooltipItem::eUIState::Default, Right);
         CpUI_ItemMake_Popup::Show(true);
         CpUI_ItemMake_Popup::SendItemMake();
     }},
    {"a hero from the book",
     [] {
         Do(eCmd::BK_Open);
         Do(eCmd::BK_Unit, 18);
         Do(eCmd::BK_SendBuyUnit);
     }},
    {"selling heroes",
     [] {
         // The selection is a static list, so selling needs no open party window.
         Party::m_SelectList_Unit = {Hero("Ilmarin01")->data.Serial};
         Party::SendSellUnitReq();
     }},
    {"essences from heroes",
     [] {
         Party::m_SelectList_Unit = {Hero("Isaura004")->data.Serial};
         Party::ApplyExtractUnit();
     }},
};
// The name must be in the table, as the entry is read without checking whether it was found.
auto AskingFor(std::string_view strName) { return std::ranges::find(works, strName, &Work::strName)->ask; }

}

TEST_F(LateAnswersTest, BringWhatWasPaidForAndDisturbNobody) {
    for (const Work& work : works) {
        SCOPED_TRACE(work.strName);
        AgreeAndGiveUpWaiting(work.ask);
        // The player has moved on to the lobby and another question is open. The windows and the
        // purse are recorded only now, with that question already up.
        UIMgr::Show(eUI::Lobby);
        AdvanceFor(1);
        MsgBox::Ask("Go to bed?", eCmd::CloseMsgBox);
        AdvanceFor(0.5f);
        Ref<MsgBox> question = MsgBox::m_This;
        std::set<std::string> before = OpenWindows();
        auto purse = Purse();
        AnswerAll();
        AdvanceFor(0.5f);
        EXPECT_NE(Purse(), purse);
        // The reference must still be there as well as be the same, since two empty ones would
        // also compare equal.
        EXPECT_TRUE(question && question == MsgBox::m_This);
        EXPECT_EQ(OpenWindows(), before);
        EXPECT_EQ(UIMgr::CurUIState(), eUI::Lobby);
    }
}

// Nothing seems to have happened, so he asks for it again, and the answer comes while he thinks about it.

TEST_F(LateAnswersTest, YesDoesNothingASecondTime) {
    // A copy of the table with two more purchases, which the other tests over the table don't run.
    List<Work> all(std::begin(works), std::end(works));
    all.push_back({"more room", [] { Do(eCmd::InvenCard_AddSlot); }});
    all.push_back({"other goods", [] {
                       User::m_RefeshStore.refreshInfo[0].tTime = User::ServerTime();
                       RefreshStore::m_Type = eRefreshStore(0);
                       Do(eCmd::RE_Product_Renewal);
                   }});
    for (const Work& work : all) {
        SCOPED_TRACE(work.strName);
        AgreeAndGiveUpWaiting(work.ask);
        // Asked again, but this time the question is left open while the answer to the first
        // request comes in.
        work.ask();
        AdvanceFor(0.5f);
        if (IsAskedWhetherToReload()) MsgBox::Close(true); // no question stands before this work
        auto purse = Purse();
        AnswerAll();
        EXPECT_NE(Purse(), purse);
        // Taken anew after the late answer, so that only the effect of the second Yes is measured.
        // Whatever that Yes may send is answered too, or a second payment would go unnoticed.
        purse = Purse();
        SayYesToAll();
        AnswerAll();
        EXPECT_EQ(Purse(), purse);
    }
}

TEST_F(LateAnswersTest, HeIsToldWhyAndCanAgreeAnew) {
    auto ask = AskingFor("enchanting");
    // Both rounds have the question standing when the answer comes. What its Yes then does depends
    // on whether the first request succeeded.
    for (bool bRefused : {false, true}) {
        AgreeAndGiveUpWaiting(ask);
        ask();
        AdvanceFor(0.5f);
        if (bRefused) {
            server.Expect<UNIT_ENCHANT_REQ_C_TO_S>();
            // A refusal has changed nothing, so after the message the same question returns and
            // its Yes may send the request.
            Come(Refused<UNIT_ENCHANT_RES_S_TO_C>(NET_RESULT::RES_FAILED));
            EXPECT_EQ(Told(), KW::Get("STR_REFUSED"));
            AdvanceFor(0.5f); // the question comes back
        } else {
            Answer<UNIT_ENCHANT_REQ_C_TO_S>();
            // The first request did succeed, so this Yes only earns an explanation. He has to ask
            // again before the Yes below is taken as a new agreement.
            SayYes();
            EXPECT_EQ(Told(), KW::Get("STR_LATEANSWER"));
            AdvanceFor(0.5f);
            ask();
        }
        SayYes();
        Answer<UNIT_ENCHANT_REQ_C_TO_S>();
    }
}

TEST_F(LateAnswersTest, RestOfAStackIsNotUsedUpWithoutAQuestion) {
    const struct {
        std::string_view strName;
        void (*ask)();
        // Only the final press, without filling the tray again, so it meets whatever the late
        // answer has left there.
        void (*again)();
    } trays[] = {
        {"medals", AskingFor("medals"), [] { Do(eCmd::TU_SendMedalUpgrade); }},
        {"whetstones", AskingFor("enhancing"), ItemUpgrade::SendUpgradeItem},
        {"treats",
         [] {
             Growth::Choose(User::m_aPet[0]->data.Serial);
             Growth::SetKind(eUnitDataType::Pet);
             UIMgr::Show(eUI::UnitUpgrade);
             // A single piece is taken, so the rest of the stack stays behind as the thing that
             // could be used up by mistake.
             UnitUpgrade::m_MaterialItemList.Add(UnitUpgrade::m_InvenItem[0]->m_Data.Serial, 1);
             Do(eCmd::UpgradeUnit);
         },
         [] { Do(eCmd::UpgradeUnit); }},
    };
    for (const auto& tray : trays) {
        SCOPED_TRACE(tray.strName);
        AgreeAndGiveUpWaiting(tray.ask);
        auto purse = Purse();
        AnswerAll();
        // Makes sure the first request was booked; otherwise sending nothing afterwards would
        // prove little.
        EXPECT_NE(Purse(), purse);
        tray.again();
        EXPECT_TRUE(server.TakeRest().empty());
    }
}

TEST_F(LateAnswersTest, ExchangedEssencesAreShownWhereHeWouldExchangeMore) {
    using Box = CpUI_Exchange_Essence;
    // An item with nothing but its table row is enough as the wanted essence, and the same one
    // fills all four places.
    auto wanted = Shared<CItem>::Make();
    wanted->m_Tbl = ItemTbl::GetData("Essence07");
    for (bool bAnother : {false, true}) {
        Box::m_SelectEssence = User::GetEssence("Essence06");
        Box::m_aEssence = {wanted, wanted, wanted, wanted};
        Box::Show(true, 0);
        Do(eCmd::II_ExEssenceSelect);
        Do(eCmd::II_ExEssenceChange);
        Do(eCmd::II_ExEssenceChangeCheck);
        GiveUpWaiting();
        // In the second round he has turned to another essence during the wait, so the result page
        // for the old one must stay hidden. If he is still at the same essence, the page is shown.
        if (bAnother) Box::m_SelectEssence = User::GetEssence("Essence08");
        Answer<EXCHANGE_ESSENCE_REQ_C_TO_S>();
        EXPECT_EQ(Box::m_This->m_aPage[Box::eExChageType::ECT_RESULT]->IsActive(), !bAnother);
        // Closes the box so that the next round starts from a fresh one.
        Do(eCmd::II_ExEssenceClose);
    }
}

// The server asks about the price, behind what it has sold before.
TEST_F(LateAnswersTest, WhoHasPaidForAHeroIsAskedAboutNoOtherBeforeHeComes) {
    Do(eCmd::BK_Open);
    Do(eCmd::BK_Unit, 18);
    Do(eCmd::BK_SendCanBuyUnit);
    Answer<BUY_UNIT_CAN_REQ_C_TO_S>();
    SayYes();
    GiveUpWaiting();
    // While the purchase is unanswered, pressing again must not ask the server for another price.
    // He gets the question about the missing answer instead, and when the hero comes, nothing more
    // has been sent.
    Do(eCmd::BK_SendCanBuyUnit);
    EXPECT_TRUE(IsAskedWhetherToReload());
    Answer<BUY_UNIT_REQ_C_TO_S>();
    EXPECT_TRUE(server.TakeRest().empty());
}

// "Yes" is about what the question has named, whatever an answer brings before it.

TEST_F(LateAnswersTest, NewRunesDontEndTheWeaponWhenTheRingIsToBeExtracted) {
    Shared<CUnitInfo> hero = User::m_aUnit[0];
    // Both are remembered by serial, because the panels show other items later and the test has to
    // tell the two apart.
    std::int64_t lSword = hero->equip[0]->m_Data.Serial, lRing = In(User::Item, "RingB0000")->m_Data.Serial;
    UnitProfile::m_UnitInfo = hero;
    UIMgr::Show(eUI::UnitProfile);
    // The sword is opened on the left as a worn item and its runes are renewed from that panel,
    // which therefore has to stay open in the same state.
    TooltipItem::Show(User::GetItem(lSword), TooltipItem::eUIState::UnitEquip, Left);
    CpCmd::ProcessCmd(eCmd::TI_ItemResetOption, {}, {}, TooltipItem::GetThis(Left));
    Do(eCmd::ItemResetOp, 0);
    SayYes();
    GiveUpWaiting();
    PressOn(eCmd::TI_ItemDismantle, User::GetItem(lRing));
    // The answer about the sword arrives while the question about the ring is open.
    Answer<ITEM_RESET_OPTION_REQ_C_TO_S>();
    EXPECT_FALSE(CpUI_Store_Reward::IsShow());
    EXPECT_TRUE(TooltipItem::IsShow(Left, lSword));
    EXPECT_EQ(TooltipItem::GetThis(Left)->m_eMenu, TooltipItem::eUIState::UnitEquip) << "it is worn";
    EXPECT_EQ(TooltipItem::aItem[Left]->m_Data.aOptionType, hero->equip[0]->m_Data.aOptionType);
    // A copy is strengthened from scratch and compared with the hero. If the new options had
    // reached the item but not his abilities, or been counted twice, the two would differ.
    CUnitInfo fresh = *hero;
    Strengthen(fresh);
    EXPECT_EQ(hero->aAbility, fresh.aAbility);

    // Another item now lies in the panel from which the ring was to be extracted. The Yes must
    // still go to the ring, so the question has to keep the serial and not ask the panel.
    TooltipItem::Show(User::GetItem(lSword), TooltipItem::eUIState::Default, Right); // whoever does it
    SayYes();
    EXPECT_EQ(server.Expect<ITEM_DISMANTLE_REQ_C_TO_S>().SourceSerial, lRing);
}

TEST_F(LateAnswersTest, EnchantingOneDoesNotPayForHimAgain) {
    std::int64_t lFirst = User::m_aUnit[5]->data.Serial, lSecond = Hero("Sivra0005")->data.Serial;
    Growth::Choose(lFirst);
    Do(eCmd::UEN_OpenUnitEnchant);
    Do(eCmd::UEN_ClickUnitEnchant);
    SayYes();
    GiveUpWaiting();
    Growth::Choose(lSecond);
    Do(eCmd::UEN_OpenUnitEnchant);
    Do(eCmd::UEN_ClickUnitEnchant);
    // The answer belongs to the first hero while the window and the question are about the second.
    // It may neither show a result there nor change the chosen unit, and the Yes must then pay for
    // the second.
    EXPECT_EQ(Answer<UNIT_ENCHANT_REQ_C_TO_S>().EnchantUnit, lFirst);
    AdvanceFor(0.5f);
    EXPECT_FALSE(CpUI_UnitEnchant::m_This->m_Result->IsShow());
    EXPECT_EQ(UnitEnchant::m_lBaseUnit, lSecond);
    SayYes();
    EXPECT_EQ(server.Expect<UNIT_ENCHANT_REQ_C_TO_S>().EnchantUnit, lSecond);
}

TEST_F(LateAnswersTest, AnotherEvolutionKeepsTheChosenSlime) {
    Choose("Hestrid03");
    Do(eCmd::UE_OpenUnitEvolution);
    Do(eCmd::UE_ClickResultUnit);
    SayYes();
    GiveUpWaiting();
    Choose("Wickett00");
    // Chosen after the first request was sent. An answer that simply cleared the material would
    // leave the second request without it.
    UnitEvolution::m_MaterialUnit = Hero("Upslime00")->data.Serial;
    Do(eCmd::UE_ClickResultUnit);
    Answer<EVOLUTION_UNIT_REQ_C_TO_S>();
    SayYes();
    auto req = server.Expect<EVOLUTION_UNIT_REQ_C_TO_S>();
    EXPECT_EQ(req.EvoUnit, Hero("Wickett00")->data.Serial);
    EXPECT_EQ(req.MatUnit, Hero("Upslime00")->data.Serial);
}

TEST_F(LateAnswersTest, FeedingOneLeavesTheNextHisFood) {
    Choose("Maristan0");
    UIMgr::Show(eUI::UnitUpgrade);
    UnitUpgrade::m_MaterialUnitList.Put(Hero("MSlime002")->data.Serial);
    Do(eCmd::UpgradeUnit);
    SayYesToAll();
    GiveUpWaiting();
    Choose("Ilmarin01");
    UIMgr::Show(eUI::UnitUpgrade);
    // The list of food is shared by both feedings, so the answer to the first may take out only
    // what was eaten then.
    UnitUpgrade::m_MaterialUnitList.Put(Hero("WSlime001")->data.Serial);
    Do(eCmd::UpgradeUnit);
    Answer<UPGRADE_UNIT_REQ_C_TO_S>();
    SayYes();
    auto req = server.Expect<UPGRADE_UNIT_REQ_C_TO_S>();
    EXPECT_EQ(req.UnitSerial, Hero("Ilmarin01")->data.Serial);
    EXPECT_EQ(req.aMaterial[0], Hero("WSlime001")->data.Serial);
}

TEST_F(LateAnswersTest, WhatAHeroWearsSinceHisSwordWasExtractedStaysOn) {
    Shared<CUnitInfo> hero = User::m_aUnit[0];
    // In the first round another sword is put on during the wait, in the second none. The second
    // extracts the sword that was put on in the first, and lNew stays 0 for an empty place.
    for (bool bNewSword : {true, false}) {
        std::int64_t lOld = hero->equip[0]->m_Data.Serial, lNew = 0;
        PressOn(eCmd::TI_ItemDismantle, User::GetItem(lOld));
        SayYes();
        GiveUpWaiting();
        if (bNewSword) {
            // Any weapon in the bag that this hero can wear will do, but there must be one.
            Shared<CItem> sword = *std::ranges::find_if(User::Item, [&](auto& item) {
                return item->IsValid() && item->m_Tbl->itemType == eItemType::Weapon &&
                       CUnitInfo::CanEquip(hero->tbl, item->m_Tbl);
            });
            lNew = sword->m_Data.Serial;
            // The swap moves the item, while the serial in the hero's own data is kept separately
            // and has to be set by hand to match.
            sword->Swarp(hero->equip[0]);
            hero->data.Equip[0] = lNew;
        }
        Answer<ITEM_DISMANTLE_REQ_C_TO_S>();
        EXPECT_EQ(hero->equip[0]->m_Data.Serial, lNew);
        EXPECT_EQ(hero->data.Equip[0], lNew);
        // The old sword has to vanish wherever it is: in the bag in the first round, still on the
        // hero in the second.
        EXPECT_FALSE(User::GetItem(lOld));
    }
}

// Or else nobody would warn him before he sells the ring with its hero.
TEST_F(LateAnswersTest, WhatAHeroWearsSinceHeWasToGrowStaysOn) {
    for (const Work& work : std::span(works).first(4)) {
        SCOPED_TRACE(work.strName);
        AgreeAndGiveUpWaiting(work.ask);
        // All four works leave their hero as the chosen unit, so he is found the same way for
        // each.
        Shared<CUnitInfo> hero = User::GetUnit(UnitEnchant::m_lBaseUnit);
        Shared<CItem> ring = *std::ranges::find_if(User::Item, [](auto& item) {
            return item->IsValid() && item->m_Tbl->itemType == eItemType::Ring;
        });
        // Swaps contents between the bag and the hero's ring place, so worn then holds the other
        // ring, and records its serial in the hero's data. A second call brings back the former
        // state.
        auto change = [&] {
            Shared<CItem> worn = hero->equip[eEquipSlot::Ring];
            ring->Swarp(worn);
            return hero->data.Equip[int(eEquipSlot::Ring)] = worn->m_Data.Serial;
        };
        std::int64_t lRing = change();
        auto purse = Purse();
        AnswerAll();
        EXPECT_NE(Purse(), purse);
        // The request was made before the ring was changed, so the answer must not return the hero
        // to what he wore at that time.
        EXPECT_EQ(hero->data.Equip[int(eEquipSlot::Ring)], lRing);
        change(); // whoever wears something can't succeed another one
    }
}

TEST_F(LateAnswersTest, OneHerosLessonIsNotSeenOnAnother) {
    Shared<CUnitInfo> pupil = User::GetUnitAt(0), other = User::GetUnitAt(1);
    UnitProfile::m_UnitInfo = pupil;
    UIMgr::Show(eUI::UnitProfile);
    UnitProfile::SendSkillLvUp(0);
    GiveUpWaiting();
    UnitProfile::m_UnitInfo = other;
    UIMgr::Show(eUI::UnitProfile);
    // Read after the window has turned to the other hero. The lesson must raise the pupil's level,
    // but this text belongs to somebody else and has to stay as it is.
    std::string strPower = TooltipUnit::m_This->m_Hero->m_ulPower->Text();
    int nLevel = pupil->data.aSkillLevel[0];
    Answer<UNIT_SKILL_LV_UP_REQ_C_TO_S>();
    EXPECT_EQ(pupil->data.aSkillLevel[0], nLevel + 1);
    EXPECT_EQ(TooltipUnit::m_This->m_Hero->m_ulPower->Text(), strPower);
}

TEST_F(LateAnswersTest, WhoeverIsSoldMeanwhileIsNotCountedForTheNextSale) {
    Cmd_ToParty(int(CpUI_Party::eState::SellHero));
    // Selected and sold in the same list. Once the answer has taken the unit away, a selection
    // that still held its serial would count 1 of 10.
    Party::m_SelectList_Unit = {Hero("MSlime002")->data.Serial};
    Party::SendSellUnitReq();
    SayYes();
    GiveUpWaiting();
    Answer<SELL_UNIT_REQ_C_TO_S>();
    EXPECT_EQ(CpUI_Party::m_This->m_lbMenu_SellHero_Count->Text(), "0/10");
}

TEST_F(LateAnswersTest, WhoeverIsSoldMeanwhileSpoilsNoMeal) {
    // Noted while both still exist, since the first can't be looked up by code after the sale.
    std::int64_t lSold = Hero("MSlime002")->data.Serial, lEaten = Hero("WSlime001")->data.Serial;
    Party::m_SelectList_Unit = {lSold};
    Party::SendSellUnitReq();
    SayYes();
    GiveUpWaiting();
    Choose("Maristan0");
    UIMgr::Show(eUI::UnitUpgrade);
    // The sold one is put in first on purpose. When the sale is booked it must drop out and the
    // other must move up: the request then carries lEaten in the first place and 0, no material,
    // in the second.
    for (std::int64_t Serial : {lSold, lEaten}) UnitUpgrade::m_MaterialUnitList.Put(Serial);
    Answer<SELL_UNIT_REQ_C_TO_S>();
    Do(eCmd::UpgradeUnit);
    SayYesToAll();
    auto req = server.Expect<UPGRADE_UNIT_REQ_C_TO_S>();
    EXPECT_EQ(req.aMaterial[0], lEaten);
    EXPECT_EQ(req.aMaterial[1], 0);
}
