#include "features/story/player/ADVStarterQZV.h"

using namespace Orvel::ADV;

REGISTER_COMPONENT(ADVStarterQZV, ADVStarter);

Task<> ADVStarterQZV::OnFinishDestroyAsync()
{
    // Taken out first: a task that fails must not wait for the next story.
    if (const auto task = std::exchange(OnFinishTask, nullptr); task && Ending() == ADVEnding::Regular)
        co_await Quietly(task());
}
