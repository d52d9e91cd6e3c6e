#include "ui/ListPlaces.h"

#include "platform/input/Input.h"
#include "platform/tasks/Clock.h"
#include "platform/ui/ScrollView.h"
#include "ui/UIMgr.h"

namespace {

// Windows may be closed and made anew meanwhile. Then a list stands where it stood in the old one.
struct Place {
    Ref<Object> root;
    std::string strWindow;
    List<int> aChild; // from the window down to the list
    Vec3 place;
};
List<Place> places;
std::int64_t nSince = 0;

Place PlaceOf(const Ref<Object>& root, const Object& list) {
    Place place{root, list.Name(), {}, list.Position()};
    const Object* at = &list;
    for (Ref<Object> above = at->Parent(); above && above != root; above = at->Parent()) {
        auto child = std::ranges::find(above->Children(), at);
        place.aChild.insert(place.aChild.begin(), static_cast<int>(child - above->Children().begin()));
        at = above.Get();
    }
    place.strWindow = at->Name();
    return place;
}

Ref<ScrollView> Find(const Place& place) {
    Ref<Object> at = place.root ? place.root->Find(place.strWindow) : nullptr;
    for (int nChild : place.aChild) at = at && nChild < at->ChildCount() ? at->Child(nChild) : nullptr;
    return at && at->IsActive() ? at->Get<ScrollView>() : nullptr;
}

void GoTo(const Place& place) {
    Ref<ScrollView> list = Find(place);
    if (!list || list->Owner().Position() == place.place) return;
    list->MoveBy(Vec2(place.place - list->Owner().Position()));
    list->PullBack(true); // there may be fewer entries now
}

}

std::function<void()> ListPlaces::Keep() {
    List<Place> now;
    for (const Ref<Object>& root : {UIMgr::UINormal(), UIMgr::UIClipping()})
        if (root)
            for (const Ref<ScrollView>& list : root->GetAllBelow<ScrollView>(Inactive::Skip))
                now.push_back(PlaceOf(root, list->Owner()));
    return [now] {
        places = now;
        nSince = Clock::Frame();
    };
}

void ListPlaces::Forget() { places.clear(); }

void ListPlaces::Update() {
    // The press that has led back doesn't count.
    if (Clock::Frame() > nSince + 1 && (Input::AnythingPressed() || Input::Wheel() != 0)) Forget();
    std::ranges::for_each(places, GoTo);
}
