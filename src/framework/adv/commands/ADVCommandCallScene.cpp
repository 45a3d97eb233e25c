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

    // Scenes that call each other without a wait in between nest on the program's stack, so the depth of calls is
    // limited. At the limit, this call and all further calls of the play fail. If only this one failed, a scene that
    // calls itself twice would reach the limit over and over again, and practically never end.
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
