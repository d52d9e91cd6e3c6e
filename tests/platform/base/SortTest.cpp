/*
 * Checks that Sort is stable, moves the entries and not what they point to, and keeps every entry
 * even when the comparison contradicts itself or raises. The comparison is three-way: a result
 * below zero puts its first argument first. Items carry a grade to sort by and a serial that tells
 * equal grades apart.
 */
#include "platform/base/Sort.h"
#include "platform/base/Random.h"
#include "support/GameTest.h"

using SortTest = GameTest;

namespace {

struct Item {
    int grade;
    int serial;
};
using Items = List<std::shared_ptr<Item>>;

Items MakeItems(int count) {
    Items items;
    // The grades run 0, 2, 4, 1, 3 and then repeat, so from the sixth item on there are equal ones
    // whose order can be checked.
    for (int i = 0; i < count; ++i) items.push_back(std::make_shared<Item>(i * 7 % 5, i));
    return items;
}

}

TEST_F(SortTest, EqualEntriesKeepTheirPlaces) {
    for (int count : {0, 1, 2, 3, 100}) {
        Items items = MakeItems(count);
        // If Sort exchanged the items' contents instead of the pointers, this one would end up
        // with another serial.
        Item* last = count ? items.back().get() : nullptr;
        Sort(items, [](auto& a, auto& b) { return b->grade - a->grade; });
        for (int i = 1; i < count; ++i) {
            const Item &before = *items[i - 1], &after = *items[i];
            EXPECT_TRUE(before.grade > after.grade ||
                        (before.grade == after.grade && before.serial < after.serial));
        }
        EXPECT_TRUE(!last || last->serial == count - 1) << "an item itself was moved";
    }
}

TEST_F(SortTest, NobodyIsLostWhateverTheComparisonSays) {
    auto serials = [](const Items& items) {
        std::set<int> found;
        for (auto& item : items) found.insert(item->serial);
        return found;
    };
    Items items = MakeItems(100);
    // These comparisons give no consistent order, for which std::sort promises nothing; it may
    // even run past the ends.
    Sort(items, [](auto&, auto&) { return -1; });
    Sort(items, [](auto&, auto&) { return Random::Between(-1, 1); });
    EXPECT_EQ(serials(items).size(), 100u);

    int calls = 0;
    auto failing = [&](auto&, auto&) {
        // The fiftieth call falls in the middle of the work. An entry held in a temporary at that
        // moment must be back in the list before the exception leaves, or a serial would be
        // missing.
        if (++calls == 50) RaiseMissing("Item");
        return -1;
    };
    EXPECT_THROW(Sort(items, failing), Missing);
    EXPECT_EQ(serials(items).size(), 100u);
}

TEST_F(SortTest, ArraysAndValuesSortToo) {
    Array<float, 4> rates{0.5f, -1, 3, 0};
    // The result here is an ordering and not an int, so Sort may do no more than compare it with
    // zero.
    Sort(rates, [](float a, float b) { return a <=> b; });
    EXPECT_EQ(rates, (Array<float, 4>{-1, 0, 0.5f, 3}));
}
