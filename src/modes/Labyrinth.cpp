#include "modes/Labyrinth.h"

List<Shared<CArea>> Labyrinth::m_aArea = [] {
    List<Shared<CArea>> areas(5);
    for (auto& area : areas) area = Shared<CArea>::Make();
    return areas;
}();
