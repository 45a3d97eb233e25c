#include "net/testing/ScreenTest.h"

namespace {

using MultiMusicRouletteTest = ScreenTest;

// Whoever stayed behind would have no button left.
TEST_F(MultiMusicRouletteTest, TheRoomGoesOnThoughTheSongCannotBeHeard)
{
    Open("Home");
    _server.Command("fail GetMusicInfoAsync 108");
    const Task<> opening = SceneManager::DebugStartAsync("MultiMusicRoulette");
    Acknowledge("目前無法使用。");
    Await(opening);
    AwaitScreen("MultiDifficultySelect");
}

} // namespace
