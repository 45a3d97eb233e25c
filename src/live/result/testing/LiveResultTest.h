#pragma once

#include "live/result/LiveResultData.h"
#include "net/testing/ScreenTest.h"

struct ChartMaster;

// The fixture of tests that begin where a live ends. The player stands at home.
class LiveResultTest : public ScreenTest {
protected:
    // A live that the server has opened and that is played to its last note.
    struct PlayedLive {
        std::shared_ptr<LiveStartInfo> Start;
        std::shared_ptr<LiveModel> Model;
    };

    struct Playing {
        std::vector<const ChartMaster*> Charts{AnyChart()};
        int Stamina = 1;
        int Greats = 0; // all other notes are perfect; these are early, and come first
        int Misses = 0; // they come last
        bool HasLivePass = false;
        std::optional<Shared::Services::DJBoothLiveData> Booth;
    };

    LiveResultTest() { Open("Home"); }

    // The Easy chart of the n-th song that a new player has.
    static const ChartMaster* AnyChart(int index = 0);

    PlayedLive Play(const Playing& playing);
    static Task<std::shared_ptr<LiveResultData>> FinishAsync(PlayedLive live);
    std::shared_ptr<LiveResultData> Finish(const Playing& playing) { return Await(FinishAsync(Play(playing))); }

    // Closes every popup until the widget can be pressed, and gives what each has said.
    static std::vector<std::string> WatchUntil(std::string_view widget);
};
