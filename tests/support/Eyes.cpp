/*
 * Compares what is on the screen before and after each step and puts into words what looks wrong.
 * Sight::Now records the open windows and their texts; Look sets that against m_Last, the sight of
 * the previous call, and hands both as a Step to the Checks, where an empty answer means that
 * nothing is wrong. Touches that lead calmly to another screen also teach m_Usual which windows
 * belong there, and ForgetsToOpen relies on that. Look replaces m_Last at its end, so it has to be
 * called after every step, with what was done.
 */
#include "support/Eyes.h"

#include "heroes/CpUI_TooltipUnitEvolution.h"
#include "heroes/CpUI_UnitIcon.h"
#include "inventory/CpUI_InvenItem.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "platform/scene/Level.h"
#include "player/Possessions.h"
#include "quests/CpUI_QuestMent.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"
#include "store/CpUI_Package.h"
#include "tooltips/TooltipUnit.h"
#include "ui/Connecting.h"

namespace {

// They come and go by themselves.
constexpr std::string_view Passing[] = {
    "Connecting",   "pf_Loading",     "pf_CenterMsg",      "pf_CenterBox_UI", "Notice",
    "ChattingMini", "Mission_Msg",    "pf_TollavenBanner", "pf_Package",      "pf_QuestMent",
    "BattleMsg_",   "HeadInfo_Lobby", "pf_Tray_UserInfo"};
// They stay wherever the player goes.
constexpr std::string_view Staying[] = {"pf_Chatting", "pf_MsgBox", "pf_StoreReward", "Store_Reward",
                                        "shortcuts"};
// Panels that share the screen with the player's things. They belong together.
constexpr std::string_view Companions[] = {
    "pf_Tooltip_Item", "pf_Inven_Item_PopUp", "pf_Inven_Card_PopUp", "pf_ItemUpgrade",
    "SoulStoneMix",    "pf_CardMix",          "pf_ItemMake_Popup",   "pf_MedalUpgrade",
    "pf_Tooltip_Unit", "pf_Item_Reset_Option"};

// Compares beginnings, not whole names: "BattleMsg_" also covers "BattleMsg_1". A short entry in
// these lists may thus match more windows than meant.
bool IsOneOf(std::span<const std::string_view> names, std::string_view strName) {
    return std::ranges::any_of(names, [=](auto each) { return strName.starts_with(each); });
}

// Where something is said anew all the time.
constexpr std::string_view Talking[] = {"pf_Chatting", "pf_Reward_QuickBattle"};

// Without numbers and what they count, for clocks go on: "3 h" becomes "59 min".
std::string TextsOf(const Object& window) {
    // A digit starts the skipping, blanks and letters go on with it, and any other sign ends it.
    // "3 h" and "59 min" both leave just "|", while "Lv.12" leaves "Lv.|".
    std::string strTexts;
    bool bCounted = false;
    for (const Ref<Label>& label : window.GetAllBelow<Label>(Inactive::Skip))
        for (unsigned char letter : label->Text() + "|") {
            // The "|" behind each label also ends the skipping, or a number at the end of one
            // label would swallow the words of the next.
            if (std::isdigit(letter))
                bCounted = true;
            else if (letter != ' ' && !std::isalpha(letter))
                bCounted = false;
            if (!bCounted) strTexts += char(letter);
        }
    return strTexts;
}

using Names = std::set<std::string>;
// Windows of the same name become one entry, so a second one that opens beside the first doesn't
// count as come.
Names NamesOf(const Sight& sight) {
    Names names;
    for (const Sight::Window& window : sight.windows) names.insert(window.strName);
    return names;
}
Names Without(const Names& all, const Names& others) {
    Names rest;
    // Needs both ranges sorted, which std::set guarantees.
    std::ranges::set_difference(all, others, std::inserter(rest, rest.end()));
    return rest;
}

// A step, and what is usual where it has led.
struct Step {
    Did did;
    const Sight &before, &after;
    // Null until the screen has been reached often enough to know.
    const Names* usual;

    bool IsBack() const { return did == Did::Back || did == Did::BackTwice; }
    // Both sights must be free of battles and of anything that holds the player up, for then
    // windows change without his doing.
    bool IsCalm() const { return !before.bHeld && !after.bHeld && !before.bBattle && !after.bBattle; }
    bool Stays() const { return before.screen == after.screen; }
    Names Gone() const { return Without(NamesOf(before), NamesOf(after)); }
    Names Come() const { return Without(NamesOf(after), NamesOf(before)); }
};

std::string Say(const Names& names) { return names.empty() ? "" : fmt::format("{}", fmt::join(names, " ")); }

std::string ChangesByItself(const Step& step) {
    if (step.did != Did::Wait || !step.IsCalm()) return "";
    if (!step.Stays()) return fmt::format("{} comes", NameOf(step.after.screen));
    Names gone = step.Gone(), come = step.Come();
    if (!gone.empty() || !come.empty()) return fmt::format("closes: {}; opens: {}", Say(gone), Say(come));
    // Both sights have the same names here, since Gone and Come were empty; that is why Find needs
    // no check for null.
    for (const Sight::Window& window : step.after.windows)
        if (const Sight::Window* before = step.before.Find(window.strName);
            before->strTexts != window.strTexts) {
            // Both texts are told from their first difference on, 80 characters at most: "Gold|"
            // turned into "Gone|" is reported as "ne|" instead of "ld|".
            auto [was, is] = std::ranges::mismatch(before->strTexts, window.strTexts);
            return fmt::format("{} says {} instead of {}", window.strName,
                               std::string(is, window.strTexts.end()).substr(0, 80),
                               std::string(was, before->strTexts.end()).substr(0, 80));
        }
    return "";
}

std::string ReachesWhatNoFingerCould(const Step& step) {
    // Held before and after: had the wait ended in between, the change could have come from that
    // and not from Back.
    if (!step.IsBack() || !step.before.bHeld || !step.after.bHeld) return "";
    if (!step.Stays()) return fmt::format("{} comes", NameOf(step.after.screen));
    Names gone = step.Gone(), come = step.Come();
    return gone.empty() && come.empty() ? "" : fmt::format("closes: {}; opens: {}", Say(gone), Say(come));
}

std::string ClosesSeveral(const Step& step) {
    // Back twice may rightly close two windows, so only a single one is judged. Companions may go
    // together, but one stranger among them is enough for a report.
    if (step.did != Did::Back || !step.IsCalm() || !step.Stays()) return "";
    Names gone = step.Gone();
    bool bTogether = std::ranges::all_of(gone, [](auto& name) { return IsOneOf(Companions, name); });
    return gone.size() > 1 && !bTogether ? Say(gone) : "";
}

std::string Opens(const Step& step) {
    constexpr std::string_view questions[] = {"pf_TollavenQuit", "pf_MsgBox"};
    if (!step.IsBack() || !step.IsCalm() || !step.Stays()) return "";
    Names come = step.Come();
    // Back may ask a question. These are whole names, unlike in the lists above.
    for (std::string_view each : questions) come.erase(std::string(each));
    return Say(come);
}

std::string DoesNothing(const Step& step) {
    if (step.did != Did::Back || !step.IsCalm() || !step.Stays()) return "";
    if (!step.Gone().empty() || !step.Come().empty()) return "";
    if (CpUI_Package::IsShow()) return ""; // an offer goes only with a "yes"
    // The same windows with other texts, such as another page, still count as an answer to Back.
    // Find can't fail, since no window has come.
    bool bTurned = std::ranges::any_of(step.after.windows, [&](const Sight::Window& window) {
        return step.before.Find(window.strName)->strTexts != window.strTexts;
    });
    // With no window open the list of names is empty, and so nothing is reported: there was
    // nothing to close.
    return bTurned ? "" : Say(NamesOf(step.after));
}

std::string LeavesOpen(const Step& step) {
    if (!step.IsBack() || !step.IsCalm() || step.Stays()) return "";
    Names left;
    for (const Sight::Window& window : step.after.windows)
        if (window.over == step.before.screen && step.before.Find(window.strName) &&
            !IsOneOf(Staying, window.strName))
            left.insert(window.strName);
    return Say(left);
}

std::string ForgetsToOpen(const Step& step) {
    if (!step.IsBack() || !step.IsCalm() || step.Stays() || !step.usual) return "";
    return Say(Without(*step.usual, NamesOf(step.after)));
}

template <class T> List<Ref<T>> Shown() {
    List<Ref<T>> all;
    // Either root may be missing, and then adds nothing.
    for (const Ref<Object>& root : {UIMgr::UINormal(), UIMgr::UIClipping()})
        if (root) std::ranges::copy(root->GetAllBelow<T>(Inactive::Skip), std::back_inserter(all));
    return all;
}

std::string LevelIsOld(const Step&) {
    for (const Ref<CpUI_UnitIcon>& icon : Shown<CpUI_UnitIcon>()) {
        if (!icon->m_Lv || !icon->m_Lv->Owner().IsActive() || !icon->m_UnitInfo) continue;
        const CUnitInfo& unit = *icon->m_UnitInfo;
        // Only units that the player owns are compared; for others there is no current level to
        // hold against the icon.
        if (!unit.IsValid() || !User::GetUnit(unit.data.Serial, unit.IsPet())) continue;
        std::string strShown = icon->m_Lv->Text(), strLevel = fmt::format("Lv.{}", unit.data.byLevel);
        // "Lv.Max" passes at any level, because the text has no number to compare.
        if (strShown != strLevel && strShown != "Lv.Max")
            return fmt::format("{} instead of {}", strShown, strLevel);
    }
    return "";
}

std::string PowerIsOld(const Step&) {
    auto compare = [](const Ref<Label>& label, int nPower) {
        std::string strPower = ToText(nPower, "n0");
        return label->Text() == strPower ? "" : fmt::format("{} instead of {}", label->Text(), strPower);
    };
    // The shown power is held against one calculated afresh from the same unit, so a label that
    // wasn't refreshed after a change stands out.
    if (TooltipUnit::IsShow() && TooltipUnit::m_UnitInfo && TooltipUnit::m_UnitInfo->IsValid())
        return compare(TooltipUnit::m_This->m_Hero->m_ulPower,
                       CUnitInfo::Calc_Power(*TooltipUnit::m_UnitInfo));
    return "";
}

// "1,204", or "3" of "3 / 5"
int FirstNumberOf(const Label& label) {
    // Signs other than digits are passed over, so "1,204" becomes 1204. Only a slash ends the
    // number: "3 of 5" would become 35. A text without digits gives 0.
    int nNumber = 0;
    for (char letter : label.Text()) {
        if (letter == '/') break;
        if (letter >= '0' && letter <= '9') nNumber = nNumber * 10 + (letter - '0');
    }
    return nNumber;
}
std::string Compare(std::string_view strWhat, const Label& label, int nNumber) {
    int nShown = FirstNumberOf(label);
    return nShown == nNumber ? "" : fmt::format("{}: {} instead of {}", strWhat, nShown, nNumber);
}

std::string CountInTheBagIsOld(const Step&) {
    if (!CpUI_InvenItem::IsShow()) return "";
    const CpUI_InvenItem& bag = *CpUI_InvenItem::m_This;
    for (const Ref<CpUI_ItemSlot>& slot : bag.Owner().GetAllBelow<CpUI_ItemSlot>(Inactive::Skip)) {
        // Slots without a visible count are left out, for an empty text would read as 0 and look
        // wrong.
        if (!slot->m_Item || !slot->m_Count->Owner().IsActive() || slot->m_Count->Text().empty()) continue;
        const CItem& item = *slot->m_Item;
        if (std::string strOld = Compare(slot->m_Tbl->code, *slot->m_Count, item.m_Data.nCount);
            !strOld.empty())
            return strOld;
    }
    // Reached only when every slot agrees. The label's first number is what the open tab holds,
    // the part before the slash.
    return Compare("places", *bag.m_lbSlotCnt, KindOf(OpenState().tab).CountOwned());
}

std::string PriceInTheBagIsOld(const Step&) {
    if (!CpUI_InvenItem::IsShow() || OpenState().work != eWork::Sell) return "";
    return Compare("all that was picked", *CpUI_InvenItem::m_This->m_Menu_Sell_CostText, GetSellCost());
}

struct Check {
    std::string_view strName;
    std::string (*find)(const Step& step); // what is wrong; empty when nothing is
};
// Every check sees every step, so one step can bring several faults, in this order, but at most
// one from each check. A new check needs only a row here.
constexpr Check Checks[] = {
    {"Something changes by itself", ChangesByItself},
    {"Back reaches what no finger could", ReachesWhatNoFingerCould},
    {"Back closes several things", ClosesSeveral},
    {"Back opens something", Opens},
    {"Back does nothing", DoesNothing},
    {"Back leaves things of the old screen", LeavesOpen},
    {"Back brings a screen without all that belongs to it", ForgetsToOpen},
    {"A hero's level is an old one", LevelIsOld},
    {"A hero's power is an old one", PowerIsOld},
    {"A count in the bag is an old one", CountInTheBagIsOld},
    {"A price in the bag is an old one", PriceInTheBagIsOld},
};

}

Sight Sight::Now() {
    Sight now;
    now.screen = UIMgr::CurUIState();
    // The opening counts as a battle too, which keeps IsCalm false there.
    now.bBattle = SceneMgr::CurScene() == eScene::Battle || now.screen == eUI::Opening;
    now.bHeld = CpUI_Connecting::IsShow() || CpUI_Loading::IsShow() || CpUI_QuestMent::IsShow() ||
                Level::IsChanging();
    for (const Ref<Object>& root : {UIMgr::UINormal(), UIMgr::UIClipping()})
        for (Object* window : root ? root->Children() : List<Object*>()) {
            std::string strName = window->Name();
            // Without the suffix the name fits the lists above and stays the same from one sight
            // to the next.
            if (strName.ends_with(CopySuffix)) strName.resize(strName.size() - CopySuffix.size());
            if (window->IsActive() && !IsOneOf(Passing, strName))
                now.windows.push_back(
                    {strName, now.screen, IsOneOf(Talking, strName) ? "" : TextsOf(*window)});
        }
    // The shortcuts are known by a flag and not by a window, so they get an entry by hand. Back
    // can then be seen to close them.
    if (CpUI_TrayUserInfo::m_bShowQuickBtn) now.windows.push_back({"shortcuts", now.screen, ""});
    return now;
}

const Sight::Window* Sight::Find(std::string_view strName) const {
    auto found = std::ranges::find(windows, strName, &Window::strName);
    return found == windows.end() ? nullptr : &*found;
}

List<std::string> Eyes::Look(Did did) {
    Sight now = Sight::Now();
    // A window that was already there keeps the screen it came with; a new one has the current
    // screen from Now.
    for (Sight::Window& window : now.windows)
        if (const Sight::Window* before = m_Last.Find(window.strName)) window.over = before->over;

    // Counted in calm arrivals by touch, so the fifth visit is the first that can be judged.
    constexpr int Sure = 4; // what lies below a screen depends on the way there
    Usual& usual = m_Usual[now.screen];
    // Holds references to m_Last and now and a pointer to the usual names, so none of them may
    // change before the checks have run.
    const Step step{did, m_Last, now, usual.nTimes >= Sure ? &usual.names : nullptr};
    List<std::string> faults;
    for (const Check& check : Checks)
        if (std::string strWhat = check.find(step); !strWhat.empty())
            faults.push_back(fmt::format("{}: {} to {}: {}", check.strName, NameOf(m_Last.screen),
                                         NameOf(now.screen), strWhat));

    // Only ways forward teach what is usual. Were Back to teach too, a window it forgets would
    // drop out of the names and never be missed.
    if (did == Did::Touch && !step.Stays() && step.IsCalm()) {
        Names names = NamesOf(now);
        if (usual.nTimes++ == 0) usual.names = names;
        // The first visit takes all names, and each later one strikes out what it lacks: {A, B}
        // and then {A, C} leave {A}. What remains was there every time.
        std::erase_if(usual.names, [&](auto& name) { return !names.contains(name); });
    }
    // Comes last, since step still refers to both sights until here.
    m_Last = std::move(now);
    return faults;
}
