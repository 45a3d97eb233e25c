#include "features/story/player/ADVStarterQZV.h"

using namespace Orvel::ADV;

REGISTER_COMPONENT(ADVStarterQZV, ADVStarter);

Task<> ADVStarterQZV::OnFinishDestroyAsync()
{
    // Clears OnFinishTask before calling it. Otherwise a task that fails would run again after the next story.
    if (const auto task = std::exchange(OnFinishTask, nullptr); task && Ending() == ADVEnding::Regular)
        co_await CatchCancel(task());
}
