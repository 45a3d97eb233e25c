#include "app/links/LinkTargets.h"
#include "features/music/ISingleMusicSelectScreen.h"

namespace {

// scene:SingleMusicSelect[,MUSIC[,DIFFICULTY]]
const SceneLink singleMusicSelectLink(ISingleMusicSelectScreen::SceneName, [](const LinkItems& items) {
    const auto musicIds = items.Number(1).transform([](int id) { return std::vector{id}; });
    const auto difficulty =
        static_cast<ChartDifficulty>(items.Number(2).value_or(std::to_underlying(ChartDifficulty::Easy)));
    return SceneLink::With<ISingleMusicSelectScreen>(
        [musicIds, difficulty](auto screen) { return screen->InitializeAsync(musicIds, difficulty); });
});

} // namespace
