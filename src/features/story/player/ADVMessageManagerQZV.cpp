#include "features/story/player/ADVMessageManagerQZV.h"

#include "features/story/player/ADVStarterQZV.h"

using namespace Orvel::ADV;

REGISTER_COMPONENT(ADVMessageManagerQZV, ADVMessageManager);

Task<> ADVMessageManagerQZV::ShowMessageAsync(std::string message, Action onCancel, Action onFinish)
{
    return ADVMessageManager::ShowMessageAsync(std::move(message), std::move(onCancel),
                                               [onFinish = std::move(onFinish)] {
                                                   if (onFinish)
                                                       onFinish();
                                                   ++ADVStarterQZV::ReadPages;
                                               });
}
