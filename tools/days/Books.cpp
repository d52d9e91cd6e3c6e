/*
 * Keeps accounts of gold and gems by comparing what the player holds. An Entry notes his holdings
 * when it begins and books the difference when it ends, both for the week and under its name.
 * CloseWeek prints the week and empties it, while the accounts by name and the deeds add up until
 * CloseAll. Their keys are views, so the names must outlive the maps, as literals do.
 */
#include "Books.h"

#include "Outings.h"
#include "battles/Fights.h"
#include "practice/answers/Player.h"
#include "practice/answers/Stages.h"

namespace {

struct Sum {
    int gold = 0, gems = 0;
    void Add(int newGold, int newGems) { gold += newGold, gems += newGems; }
};
struct Account {
    Sum earned, spent;
};
Account week;
std::map<std::string_view, Account> all; // by what he did
std::map<std::string_view, int> deeds;

void Book(Account& rAccount, int gold, int gems) {
    // The sign chooses the side: a change of 500 is earned, one of -200 is 200 spent.
    rAccount.earned.Add(std::max(gold, 0), std::max(gems, 0));
    rAccount.spent.Add(std::max(-gold, 0), std::max(-gems, 0));
}

int Thousands(int gold) { return gold / 1000; }

}

Books::Entry::Entry(std::string_view what)
    : m_what(what), m_gold(player->data.nMoney), m_gems(player->data.nGem) {}
Books::Entry::~Entry() {
    // Only the net change shows: 500 gold gained and 200 paid within one Entry are booked as 300
    // earned.
    int gold = player->data.nMoney - m_gold, gems = player->data.nGem - m_gems;
    Book(week, gold, gems);
    Book(all[m_what], gold, gems);
}

void Books::Count(std::string_view deed) { ++deeds[deed]; }

void Books::CloseWeek(int number) {
    // The heading is printed once, above the first week.
    if (number == 1)
        fmt::print("              stages           gold, in thousands             gems\n"
                   "week  level     won  power    earned    spent     held  earned  spent   held\n");
    fmt::print("{:4} {:6} {:7} {:6} {:9} {:8} {:8} {:7} {:6} {:6}\n", number, int(player->data.byLevel),
               Outings::WonStages(), Fights::OwnPower(), Thousands(week.earned.gold),
               Thousands(week.spent.gold), Thousands(player->data.nMoney), week.earned.gems, week.spent.gems,
               int(player->data.nGem));
    std::fflush(stdout);
    week = {};
}

void Books::CloseAll() {
    fmt::print("\n                          gold, in thousands       gems\n"
               "                            earned    spent  earned  spent\n");
    for (const auto& [what, account] : all)
        fmt::print("{:25} {:8} {:8} {:7} {:6}\n", what, Thousands(account.earned.gold),
                   Thousands(account.spent.gold), account.earned.gems, account.spent.gems);
    fmt::print("\n");
    for (const auto& [deed, times] : deeds) fmt::print("{:5} times  {}\n", times, deed);
}
