/*
 * Lines up the figures of units before a plain backdrop, to compare their bodies. ShowUnits picks
 * them from the unit table by a range of indexes, while the grades of one hero are named directly;
 * both end in Show.
 */
#include "data/tables/UnitTbl.h"
#include "platform/assets/Assets.h"
#include "tour/Figures.h"
#include "tour/Windows.h"
#include "ui/UIMgr.h"

static void Show(const List<std::string>& figures) {
    Copy(ReadTemplate("backdrop", "<Panel number='20'><Shade color='34406A'/></Panel>"))
        ->SetParent(UIMgr::UINormal());
    ShowFigures(figures);
}

// Everybody who fights, a body each: of heroes the first grade.
static void ShowUnits(int nFirst, int nLast) {
    List<std::string> figures;
    std::set<std::string_view> known;
    for (int i = nFirst; i <= nLast; ++i) {
        Row<CUnitData> row = UnitTbl::GetData(static_cast<std::uint16_t>(i));
        // Rows that share a base code count as one unit, and without a base code the resource code
        // serves instead. As the indexes rise, the lowest row of each unit wins. An index without
        // a row gives an empty name and is passed over.
        std::string_view strWho = !row ? "" : row->strBaseCode.empty() ? row->ResCode : row->strBaseCode;
        if (!strWho.empty() && known.insert(strWho).second) figures.emplace_back(row->ResCode);
    }
    Show(figures);
}

static const Windows units{
    {"units-heroes", [] { ShowUnits(0, 299); }},
    {"units-grades",
     [] {
         Show({"Mordet0", "Mordet1", "Mordet2", "Mordet3", "Mordet4", "Mordet5"});
     }},
    {"units-monsters", [] { ShowUnits(300, 1199); }},
    {"units-bosses", [] { ShowUnits(1200, 2999); }},
};
static const OnScreen nowhere{eUI::LogIn, {"units"}};
static const BackLeads isNotTried{{"units"}, {}};
