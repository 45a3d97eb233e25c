#include "net/testing/ScreenTest.h"

namespace {

using MultiMusicRouletteTest = ScreenTest;

// This screen has no button to leave it, so the player would be stuck if an error stopped the room here.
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
