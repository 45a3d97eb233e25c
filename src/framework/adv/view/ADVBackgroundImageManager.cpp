#include "framework/adv/view/ADVBackgroundImageManager.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVBackgroundImageManager);

Task<> ADVBackgroundImageManager::ShowImageAsync(const std::string& bgImgPath, float duration,
                                                 const std::string& transitionType)
{
    return _background ? Settled(_background->ShowImageAsync(bgImgPath, duration, transitionType)) : Task<>();
}

Task<> ADVBackgroundImageManager::ShowColorAsync(Color color, float duration)
{
    return _background ? Settled(_background->ShowBackgroundColorAsync(color, duration)) : Task<>();
}

} // namespace Orvel::ADV
