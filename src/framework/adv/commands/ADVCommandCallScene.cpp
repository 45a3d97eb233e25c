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

    // The scenes of a script can call each other. If no command in between takes time, the calls nest on the program's
    // stack. A play that nests 100 calls, or makes 1000 calls in total, is taken for an endless loop: all its further
    // calls fail.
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
