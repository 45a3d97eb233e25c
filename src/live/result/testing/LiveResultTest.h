#pragma once

#include "live/result/LiveResultData.h"
#include "net/testing/ScreenTest.h"

struct ChartMaster;

// Fixture for tests of what follows a live. The lives are played without a live screen, so the home screen stays open.
class LiveResultTest : public ScreenTest {
protected:
    // A live that has been started on the server and played to the last note.
    struct PlayedLive {
        std::shared_ptr<LiveStartInfo> Start;
        std::shared_ptr<LiveModel> Model;
    };

    struct Playing {
        std::vector<const ChartMaster*> Charts{AnyChart()};
        int Stamina = 1;
        // How many notes at the start of the live are hit a little early. All notes that are neither Greats nor Misses
        // are perfect.
        int Greats = 0;
        int Misses = 0; // how many notes at the end of the live are missed
        bool HasLivePass = false;
        std::optional<Shared::Services::DJBoothLiveData> Booth;
    };

    LiveResultTest() { Open("Home"); }

    // Returns an Easy chart of a song that the player owns. `index` selects one of these charts.
    static const ChartMaster* AnyChart(int index = 0);

    PlayedLive Play(const Playing& playing);
    static Task<std::shared_ptr<LiveResultData>> FinishAsync(PlayedLive live);
    std::shared_ptr<LiveResultData> Finish(const Playing& playing) { return Await(FinishAsync(Play(playing))); }

    // Closes all popups that appear, until this widget can be pressed. Returns the text of each popup.
    static std::vector<std::string> WatchUntil(std::string_view widget);
};
