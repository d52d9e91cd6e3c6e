#pragma once

#include "player/Possessions.h"
#include "player/Replies.h"
#include "player/model/CItem.h"
#include "support/GameTest.h"
#include "support/Tables.h"

// A test with a player who owns nothing yet and has every place paid for. The tables know the heroes and
// items below by their index:
//
//     TEST_F(PlayerTest, SellsASword) {
//         User::AddItem(MakeItem(Sword, 70), false);
//         EXPECT_TRUE(User::GetItem(70));
//     }

inline constexpr int Knight = 1, Archer = 2, Wizard = 3, Cat = 4;
inline constexpr int Sword = 1, Staff = 2, Armor = 3, Ring = 4, Potion = 5;
inline constexpr int Essence = 6, Piece = 7, Medal = 8, Stone = 9, Card = 10;

class PlayerTest : public GameTest {
protected:
    PlayerTest();

    static UNIT_DATA MakeUnit(int wIdx, std::int64_t serial);
    static ITEM_DATA MakeItem(int wIdx, std::int64_t serial, int count = 1);
    static CARD_DATA MakeCard(std::int64_t serial);

    // The serials in a list, by place, without the empty places after the last one.
    template <class T> static List<std::int64_t> SerialsIn(const List<Shared<T>>& places) {
        List<std::int64_t> serials;
        for (const Shared<T>& thing : places) {
            if constexpr (requires { thing->data; })
                serials.push_back(thing->data.Serial);
            else
                serials.push_back(thing->m_Data.Serial);
        }
        while (!serials.empty() && serials.back() == 0) serials.pop_back();
        return serials;
    }
};

using Serials = List<std::int64_t>;
