#include "net/testing/ScreenTest.h"

namespace {

using MultiMusicRouletteTest = ScreenTest;

// A player who stayed on this screen would have no button to leave it.
TEST_F(MultiMusicRouletteTest, TheRoomContinuesEvenIfTheSongPreviewFails)
{
    Open("Home");
    _server.Command("fail GetMusicInfoAsync 108");
    const Task<> opening = SceneManager::DebugStartAsync("MultiMusicRoulette");
    Acknowledge("目前無法使用。");
    Await(opening);
    AwaitScreen("MultiDifficultySelect");
}

} // namespace
