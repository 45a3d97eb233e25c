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
        throw ADVScriptError(Place, "Scenes cannot be called here");
    }

    // Calls that do not wait in between nest on the program's stack, so their depth is limited. A play that has reached
    // this depth cannot call any scene again. Otherwise a scene that calls itself twice would reach the limit again and
    // again, and practically never end.
    constexpr int DeepestCall = 100;
    constexpr int MostCalls = 1000;
    static int depth = 0;
    if (depth >= DeepestCall)
        player->CallCount = MostCalls;
    if (++player->CallCount > MostCalls)
        throw ADVScriptError(Place, "Scenes call each other in an endless loop");
    ++depth;
    const OnExit comeBack([] { --depth; });
    return player->PlaySceneAsync(_sceneName, true);
}

} // namespace Orvel::ADV
