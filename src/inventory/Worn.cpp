#include "inventory/Worn.h"

#include "heroes/AbilitySources.h"
#include "inventory/Redraw.h"
#include "net/Net.h"
#include "platform/tasks/MainThread.h"
#include "player/Forgets.h"
#include "player/Possessions.h"
#include "player/model/CItem.h"

namespace {

// Whatever holds things: its number, the things, and the record that names them. Scrolls count from -1 down.
template <class Visit> void ForEachPlace(const Visit& visit) {
    auto all = [&](std::int64_t holder, auto& things, auto& serials) {
        for (int i = 0; i < std::ssize(things); ++i) visit(std::pair(holder, i), things[i], serials[i]);
    };
    for (const Shared<CUnitInfo>& hero : User::m_aUnit)
        if (hero->IsValid()) all(hero->data.Serial, hero->equip, hero->data.Equip);
    for (int i = 0; i < std::ssize(User::aSoulScroll); ++i)
        all(-1 - i, User::aSoulScroll[i]->m_aEquip, User::aSoulScroll[i]->m_Data.aEquip);
}

Shared<CItem> FreePlaceIn(const List<Shared<CItem>>& bag) {
    auto place = std::ranges::find_if(bag, [](auto& item) { return !item->IsValid(); });
    return place == bag.end() ? nullptr : *place;
}

// One that awaits the server's answer.
struct Change {
    Worn::Things before, after;

    bool Has(Worn::Place place) const {
        auto was = before.find(place), is = after.find(place);
        return was != before.end() && is != after.end() && was->second != is->second;
    }
    std::size_t CountPlaces() const {
        return std::ranges::count_if(before, [this](auto& place) { return Has(place.first); });
    }
};
List<std::weak_ptr<Change>> aChange; // the oldest first
const Forgets forgets{[] { aChange.clear(); }};

// Where something has changed again since, the next change began with what this one had brought. Should that
// be refused, too, there lies what lay there at first.
void HandDown(const Change& refused, Worn::Place place) {
    for (const std::weak_ptr<Change>& weak : aChange)
        if (std::shared_ptr<Change> next = weak.lock();
            next && next->Has(place) && next->before.at(place) == refused.after.at(place)) {
            next->before[place] = refused.before.at(place);
            return;
        }
}

// Wherever a later change has brought it.
Shared<CItem> Find(std::int64_t serial) {
    Shared<CItem> item = User::GetItem(serial);
    return item ? item : User::GetSoulStone(serial);
}

void TakeBack(const Change& refused) {
    std::size_t nThere = 0;
    ForEachPlace([&](Worn::Place place, const Shared<CItem>& thing, I64&) {
        if (!refused.Has(place)) return;
        ++nThere;
        if (thing->m_Data.Serial != refused.after.at(place)) return HandDown(refused, place);
        std::int64_t serial = refused.before.at(place);
        const List<Shared<CItem>>& bag = place.first < 0 ? User::SoulStone : User::Item;
        if (Shared<CItem> other = serial != 0 ? Find(serial) : FreePlaceIn(bag)) other->Swarp(thing);
    });
    ForEachPlace([](auto, const Shared<CItem>& thing, I64& serial) { serial = thing->m_Data.Serial; });
    for (const Shared<CUnitInfo>& hero : User::m_aUnit)
        if (hero->IsValid()) Strengthen(*hero);
    RedrawPossessions();
    // What a hero wore may have gone with him. That question takes the refusal's place.
    if (nThere < refused.CountPlaces()) MainThread::Post(Net::OfferToReload);
}

}

Worn::Worn() {
    ForEachPlace(
        [this](Place place, const Shared<CItem>& thing, auto&) { m_Things[place] = thing->m_Data.Serial; });
}

std::function<void()> Worn::PutBack() const {
    auto change = std::make_shared<Change>(m_Things, Worn().m_Things);
    std::erase_if(aChange, [](const std::weak_ptr<Change>& answered) { return answered.expired(); });
    aChange.push_back(change);
    return [change] { TakeBack(*change); };
}
