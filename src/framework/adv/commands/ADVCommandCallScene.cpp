#include "framework/adv/commands/ADVCommandCallScene.h"

#include "framework/adv/ADVScenePlayer.h"

namespace Orvel::ADV {

REGISTER_ADV_COMMAND(ADVCommandCallScene, "@Call");

Task<> ADVCommandCallScene::DoCommandAsync()
{
    ADVDebugLog::Log("@Call コマンドを実行");
    const auto player = Get<ADVScenePlayer>();
    if (!player) {
        ADVDebugLog::LogError("ADVScenePlayerが見つかりません");
        throw ADVScriptError(Place, "There is no scene player");
    }

    // Calls with no wait between them pile up on the stack. A scene that calls itself twice would go there again from
    // every level, so a story that has been too deep gets no further.
    constexpr int DeepestCall = 100;
    constexpr int MostCalls = 1000;
    static int depth = 0;
    if (depth >= DeepestCall)
        player->CallCount = MostCalls;
    if (++player->CallCount > MostCalls)
        throw ADVScriptError(Place, "Scenes call each other without end");
    ++depth;
    const OnExit comeBack([] { --depth; });
    return player->PlaySceneAsync(_sceneName, true);
}

} // namespace Orvel::ADV
