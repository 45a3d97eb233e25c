#include "app/header/StandardSceneBase.h"
#include "assets/sound/BGMAttribute.h"

REGISTER_COMPONENT(StandardSceneBase, FadeModuleBase).Mark(BGMAttribute());

Task<> StandardSceneBase::OpenAsync()
{
    const Task<> fade = FadeModuleBase::OpenAsync();
    return WhenAll(fade, _backgroundModule->ShowAsync(BackgroundMode(), BackgroundTexturePath()));
}
