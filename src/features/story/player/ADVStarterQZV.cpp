#include "features/story/player/ADVStarterQZV.h"

using namespace Orvel::ADV;

REGISTER_COMPONENT(ADVStarterQZV, ADVStarter);

Task<> ADVStarterQZV::OnFinishDestroyAsync()
{
    // Clears OnFinishTask before calling it, so that it cannot run again after another story, even if it fails.
    if (const auto task = std::exchange(OnFinishTask, nullptr); task && Ending() == ADVEnding::Regular)
        co_await CatchCancel(task());
}
