#pragma once

#include "live/result/LiveResultData.h"
#include "net/testing/ScreenTest.h"

struct ChartMaster;

// Fixture for tests that begin at the end of a live. The home screen is open.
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
        int Greats = 0; // hit a little early, at the beginning of the live; all other notes are perfect
        int Misses = 0; // at the end of the live
        bool HasLivePass = false;
        std::optional<Shared::Services::DJBoothLiveData> Booth;
    };

    LiveResultTest() { Open("Home"); }

    // The Easy chart of the n-th song that a new player has.
    static const ChartMaster* AnyChart(int index = 0);

    PlayedLive Play(const Playing& playing);
    static Task<std::shared_ptr<LiveResultData>> FinishAsync(PlayedLive live);
    std::shared_ptr<LiveResultData> Finish(const Playing& playing) { return Await(FinishAsync(Play(playing))); }

    // Closes all popups until the widget can be pressed, and returns the text of each.
    static std::vector<std::string> WatchUntil(std::string_view widget);
};
