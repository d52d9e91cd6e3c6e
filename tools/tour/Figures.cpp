/*
 * Sets figures out in a grid on the interface, each loaded as a unit and scaled so that all of
 * them fit. FitIn chooses the columns and the scale, and ShowFigures works out from these where
 * the feet of each one go. A figure is then either frozen at a moment of a clip or given its name.
 */
#include "tour/Figures.h"

#include "core/resources/ResourceMgr.h"
#include "platform/anim/Clips.h"
#include "platform/assets/Assets.h"
#include "platform/base/ReadValue.h"
#include "platform/ui/Label.h"
#include "ui/UIMgr.h"

namespace {

// From the middle of the interface.
constexpr float Width = 1240, Height = 700, Nearer = -300;
constexpr float WidthOfFigure = 2.2f, HeightOfFigure = 2.8f; // in units of the world, with some air

struct Grid {
    int nColumns = 1;
    float fSize = 0; // of a unit of the world
};
// Tries every number of columns and keeps the largest scale, the fewest columns when equal. For
// six figures, three columns give min(1240 / 6.6, 700 / 5.6) = 125; four also give 125 and don't
// replace them. With no figures the scale stays 0.
Grid FitIn(int nCount) {
    Grid best;
    for (int nColumns = 1; nColumns <= nCount; ++nColumns) {
        int nRows = (nCount + nColumns - 1) / nColumns;
        float fSize = std::min(Width / (static_cast<float>(nColumns) * WidthOfFigure),
                               Height / (static_cast<float>(nRows) * HeightOfFigure));
        if (fSize > best.fSize) best = {nColumns, fSize};
    }
    return best;
}

// Without a clip player or a readable time the figure is left as it was loaded.
void HoldStill(const Ref<Object>& figure, const std::string& strClip, std::string_view strTime) {
    Ref<ClipPlayer> clips = figure->GetBelow<ClipPlayer>();
    float fTime = 0;
    if (!clips || !ReadValue(strTime, fTime)) return;
    clips->Play(strClip);
    clips->SetTime(strClip, fTime);
    // Keeps the pose however many frames pass before the picture.
    clips->SetSpeed(strClip, 0);
}

}

void WriteName(const std::string& strName, const Vec3& place) {
    Ref<Object> label =
        Copy(ReadTemplate("name", "<Panel number='21'><Label size='18' color='FFF1C8' effect='Outline'/></Panel>"));
    label->SetParent(UIMgr::UINormal());
    label->SetPosition(place);
    label->GetBelow<Label>()->SetText(strName);
}

bool ShowFigures(const List<std::string>& figures) {
    Grid grid = FitIn(static_cast<int>(figures.size()));
    for (int i = 0; i < std::ssize(figures); ++i) {
        List<std::string> moment = Split(figures[i], '@');
        Ref<Object> figure = ResourceMgr::Instantiate("Unit", moment[0], eLoadType::AssetBundle);
        // Figures placed before the missing one stay on the screen.
        if (!figure) return false;
        float fColumn = static_cast<float>(i % grid.nColumns), fRow = static_cast<float>(i / grid.nColumns);
        // Feet stand at 0.45 of the cell's width and 0.9 of its height, counted from the upper
        // left. At a scale of 125 a cell is 275 by 350, so the first figure stands at -496.25 and
        // 35, with 35 left below for the name.
        Vec3 feet{(fColumn + 0.45f) * WidthOfFigure * grid.fSize - Width / 2,
                  Height / 2 - (fRow + 0.9f) * HeightOfFigure * grid.fSize, Nearer};
        figure->SetParent(UIMgr::UINormal());
        figure->SetLayerBelow(UIMgr::UINormal()->Layer());
        figure->SetPosition(feet);
        figure->SetAngles({0, 90, 0});
        figure->SetScale(grid.fSize);
        if (moment.size() == 3)
            HoldStill(figure, moment[1], moment[2]);
        else
            WriteName(moment[0], feet - Vec3(0, 0.12f * grid.fSize, 0));
    }
    return true;
}
