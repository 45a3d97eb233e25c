#include "app/title/TitleTransitModule.h"

#include "framework/extensions/AnimationExtensions.h"

REGISTER_COMPONENT(TitleTransitModule, QZVModuleBase);

Task<> TitleTransitModule::CloseAsync()
{
    return Orvel::Extensions::AnimationExtensions::PlayAndWaitFinishedAsync(_closeAnimation);
}
