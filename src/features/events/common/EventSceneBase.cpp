#include "features/events/common/EventSceneBase.h"

#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundPlayer.h"
#include "master/events/EventMaster.h"

REGISTER_COMPONENT(EventSceneBase, FadeModuleBase);

Task<> EventSceneBase::OpenAsync()
{
    const Task<> fade = FadeModuleBase::OpenAsync();
    return WhenAll(fade, _backgroundModule->ShowAsync(BackgroundModule::Mode::Texture, _master->GetBackgroundPath()));
}

Task<> EventSceneBase::FinishOpenAsync()
{
    if (_master->BGMPath.empty())
        BGMAttribute().Play();
    else
        SoundPlayer::BGM().Play(_master->BGMPath, 0);
    return FadeModuleBase::FinishOpenAsync();
}
