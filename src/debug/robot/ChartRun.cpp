#include "debug/robot/ChartRun.h"

#include "core/Json.h"
#include "debug/play/Newcomer.h"
#include "debug/robot/ClockMeter.h"
#include "debug/robot/FrameMeter.h"
#include "engine/app/Clock.h"
#include "engine/scene/Scenes.h"
#include "features/options/AssistOption.h"
#include "framework/appbase/Option.h"
#include "framework/scene/SceneManager.h"
#include "live/modes/SingleLivePresenter.h"
#include "live/notes/NoteManager.h"
#include "live/scene/LiveMainPresenter.h"
#include "live/sound/SoundManager.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"

#include <fmt/ranges.h>

namespace {

Task<> PressAsync(std::vector<std::string> buttons)
{
    const auto newcomer = std::make_shared<Newcomer>();
    for (const std::string& button : buttons)
        co_await newcomer->PressAsync(button);
}

bool IsNextDue(std::vector<float>& times, float now)
{
    const auto next = std::ranges::min_element(times);
    if (next == times.end() || now < *next)
        return false;
    times.erase(next);
    return true;
}

} // namespace

Task<std::string> RunChartAsync(ChartRun run)
{
    if (!run.Options.empty())
        FromJsonOverwrite(run.Options, Option::Current());
    AssistOption::Current().SetStatusCode(run.AssistStatus);

    const auto info = std::make_shared<LiveStartInfo>();
    for (const int id : run.ChartIds)
        info->Charts.push_back(std::make_shared<ChartModel>(ChartMaster::Get(id), Player::FindClearInfo(id)));
    info->DeckId = Player::Data->MainDeckId;
    // Only a rehearsal can be restarted.
    info->IsRehearsal = !run.Retries.empty();
    info->VoltageUseCount = info->IsRehearsal ? 0 : 1;
    info->AssistStatus = run.AssistStatus;
    co_await SceneManager::LoadSceneAsync<SingleLivePresenter>(
        [info](Ref<SingleLivePresenter> screen) { return screen->InitializeAsync(info); });

    const auto robot = run.RobotStyle ? std::make_unique<Robot>(*run.RobotStyle) : nullptr;
    const Ref<SoundManager> music = FindFirst<SoundManager>();
    const std::shared_ptr<const LiveModel> model = FindFirst<LiveMainPresenter>()->Model();
    const FrameMeter meter([music] { return music && music->Time > 1 && music->IsPlaying(); });
    const ClockMeter clockMeter(music, FindFirst<NoteManager>());
    // The seconds since the end of the song. The song's clock stops at the end of the song, but the run can go on
    // during the ending of the live.
    float secondsAfterSong = 0;
    while (music ? !run.StopAt || music->Time + secondsAfterSong < *run.StopAt : SceneManager::IsLoading()) {
        co_await NextFrame();
        if (music && IsNextDue(run.Pauses, music->Time))
            co_await PressAsync({"pause", "繼續"});
        if (music && IsNextDue(run.Retries, music->Time))
            co_await PressAsync({"pause", "重試", "OK"});
        if (music && music->Time > 0 && music->IsFinished())
            secondsAfterSong += Clock::Delta();
    }

    const auto [best, perfect, great, good, bad, miss] = model->EvaluationCounts();
    const std::string timekeeping = Clock::IsStepped() ? "" : clockMeter.Report() + "\n";
    co_return fmt::format("{}chart {}: best {} perfect {} great {} good {} bad {} miss {} score {}; {}", timekeeping,
                          fmt::join(run.ChartIds, ","), best, perfect, great, good, bad, miss, model->Score(),
                          meter.Report());
}
