#include "live/modes/LiveScreenBase.h"

#include "app/links/GoHome.h"
#include "features/missions/MissionCompletedModule.h"
#include "framework/scene/SceneManager.h"
#include "live/scene/LiveMainPresenter.h"

REGISTER_COMPONENT(LiveScreenBase, ModuleBase).Mark(IgnoreBackSceneAttribute{}).Mark(HoldsNoticesBackAttribute{});

Task<> LiveScreenBase::OpenAsync()
{
    return _mainModule->Model() ? _mainModule->PlayMusicInfoAnimationAsync() : Task<>();
}

Task<> LiveScreenBase::FinishOpenAsync()
{
    // When the screen was opened by its name only, without being set up, there is nothing to play.
    return _mainModule->Model() ? PlayAsync() : GoHomeAsync();
}

Task<> LiveScreenBase::PlayAsync()
{
    return _mainModule->PlayAsync(_playId);
}
