#pragma once

// What the player has earned and spent, by what he did, and how he stands after each week.

namespace Books {

// Until it goes out of scope, whatever comes or goes is booked under this.
class Entry {
public:
    explicit Entry(std::string_view what);
    Entry(const Entry&) = delete;
    Entry& operator=(const Entry&) = delete;
    ~Entry();

private:
    std::string_view m_what;
    int m_gold, m_gems;
};

void Count(std::string_view deed); // he has done it once more

void CloseWeek(int week);
void CloseAll();

}
