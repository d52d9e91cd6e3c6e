/*
 * Times one frame of a list of 10,000 entries, at rest or while it scrolls. MakeList puts eleven
 * row objects under a scroll view, and a callback fills them with whatever entries the list asks
 * for. The benchmark then moves the view, advances a frame and arranges the panels in each pass.
 */
#include "../platform/Samples.h"
#include "platform/app/Frame.h"
#include "platform/scene/Scene.h"
#include "platform/ui/PanelDrawing.h"
#include "ui/CpUIList.h"

#include <benchmark/benchmark.h>

namespace {

constexpr float FrameLength = 1.0f / 60;
constexpr int Entries = 10'000;

// As high as the screen, with eleven rows of five widgets.
Ref<CpUIList> MakeList() {
    Ref<Object> view = Object::Make("view");
    view->Add<Panel>()->SetClipRegion({0, 0, 600, 700});
    view->Add<ScrollView>();
    Ref<Object> rows = Object::Make("rows", view);
    rows->SetPosition({0, 300, 0});
    for (int i = 0; i < 11; ++i) {
        Ref<Object> row = MakeWindow(4);
        row->SetParent(rows);
        Destroy(row->Get<Panel>());
        Ref<Sprite> frame = row->Add<Sprite>();
        frame->SetAtlas(Frames());
        frame->SetPicture("frame");
        frame->SetWidth(580);
        frame->SetHeight(95);
    }
    Ref<CpUIList> list = rows->Add<CpUIList>();
    list->cellHeight = 100;
    list->m_nItemCnt = Entries;
    // The list may ask for an entry outside 0 to 9,999, at either end. Such a row is hidden.
    list->onUpdateList = [rows](int nRow, int nData) {
        Ref<Object> row = rows->Child(nRow);
        row->SetActive(nData >= 0 && nData < Entries);
        row->GetBelow<Label>()->SetText(fmt::format("Entry {}", nData));
    };
    list->Reposition();
    list->UpdateListAll();
    return list;
}

// A fast swipe: half a line a frame, there and back.
void ScrollThrough10000(benchmark::State& state) {
    Ref<Camera> camera = LookAtWindows();
    Ref<CpUIList> list = MakeList();
    ScrollView& view = *list->Owner().GetAbove<ScrollView>();
    float step = state.range(0) ? 50 : 0;
    // The first frame of the new objects stays outside the timing.
    Frame::AdvanceUnseen(FrameLength);
    for (auto _ : state) {
        if (list->m_nStartLineIdx > Entries - 20 || (step < 0 && list->m_nStartLineIdx == 0)) step = -step;
        view.MoveBy({0, step});
        Frame::AdvanceUnseen(FrameLength);
        PanelDrawing::Arrange();
    }
    state.counters["rows"] = list->Owner().ChildCount();
    Scene::End();
}
BENCHMARK(ScrollThrough10000)->ArgName("moves")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

}
