#include "app/header/StandardSceneBase.h"

REGISTER_COMPONENT(StandardSceneBase, FadeModuleBase);

Task<> StandardSceneBase::OpenAsync()
{
    const Task<> fade = FadeModuleBase::OpenAsync();
    return WhenAll(fade, _backgroundModule->ShowAsync(BackgroundMode(), BackgroundTexturePath()));
}
