/*
 * Times a frame with and without a large window, the opening of that window, and the sending of
 * one command. Prepare comes first in both window benchmarks: it provides the interface and puts
 * the window's layout, written as text in memory, into the bundle "ui" under the template name
 * that the class asks for. Both end the scene afterwards, so the next run prepares again.
 */
#include "content/OpenContent.h"
#include "core/resources/ResourceMgr.h"
#include "platform/app/Folders.h"
#include "platform/app/Frame.h"
#include "platform/scene/Scene.h"
#include "ui/Window.h"
#include "ui/commands/CpCmd.h"

#include <benchmark/benchmark.h>

namespace {

constexpr float FrameLength = 1.0f / 60;

// A hundred rows, each with a frame, a text and a button: 400 widgets and 100 commands.
class CpUI_Rows : public Window<CpUI_Rows> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Rows"};
    static void Show(bool bShow) {
        if (bShow)
            Open();
        else
            Close(true);
    }
};
REGISTER(CpUI_Rows)

void Prepare() {
    // The static makes the content open once in the process, however often the benchmarks run. The
    // interface is looked for on every call.
    static const bool opened = (OpenContent(Folders::BuiltIn().parent_path()), true);
    if (opened && !UIMgr::Instance()) Copy(Assets::Load("Prefabs/UI/Interface"));
    std::string rows = "<CpUI_Rows tag='ui_clipping'><Panel name='panel_clipping' clip='0 0 1200 600'>";
    for (int i = 0; i < 100; ++i)
        rows += fmt::format(
            "<Row at='0 {}'><Label text='Entry {}'/><Button CpCmd.UICmd='ClickItemSlot'/></Row>", -80 * i, i);
    ResourceMgr::AddBundle("ui",
                           OpenBundle("ui", MakeBundle({{"pf_Rows.xml", rows + "</Panel></CpUI_Rows>"}})));
}

void FrameWithNothingMoving(benchmark::State& state) {
    Prepare();
    if (state.range(0)) CpUI_Rows::Show(true);
    // One second of game time passes untimed, so that the opening does not count.
    for (int i = 0; i < 60; ++i) Frame::Advance(FrameLength);
    for (auto _ : state) Frame::AdvanceUnseen(FrameLength);
    Scene::End();
}
BENCHMARK(FrameWithNothingMoving)->ArgName("window")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

void OpenWindow(benchmark::State& state) {
    Prepare();
    CpUI_Rows::Show(true);
    for (auto _ : state) {
        state.PauseTiming();
        // Each pass needs a closed window to open. Closing it and the frame after that are left
        // out of the time.
        CpUI_Rows::Show(false);
        Frame::AdvanceUnseen(FrameLength);
        state.ResumeTiming();
        CpUI_Rows::Show(true);
    }
    Scene::End();
}
BENCHMARK(OpenWindow)->Unit(benchmark::kMicrosecond);

void RunCommand(benchmark::State& state) {
    const List<int> aValue{1, 2};
    for (auto _ : state) CpCmd::ProcessCmd(eCmd::ShowExpended, aValue);
}
BENCHMARK(RunCommand);

}
