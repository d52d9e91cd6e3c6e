#include "modes/Labyrinth.h"

List<std::shared_ptr<CArea>> Labyrinth::m_aArea = [] {
    List<std::shared_ptr<CArea>> areas(5);
    for (auto& area : areas) area = std::make_shared<CArea>();
    return areas;
}();
