#include "features/club/customize/ClubEditSceneBase.h"

#include "app/header/BackButtonModule.h"
#include "app/header/MenuButtonModule.h"
#include "app/header/StatusHeaderModule.h"
#include "app/header/TitleHeaderModule.h"
#include "assets/sound/BGMAttribute.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/world/Camera.h"
#include "features/club/stage/ClubBackgroundModule.h"

REGISTER_COMPONENT(ClubEditSceneBase, FadeModuleBase).Mark(BGMAttribute());

Task<> ClubEditSceneBase::CloseAsync()
{
    _backgroundModule->ToggleEffectAll([](const ClubItemObject& object) { return *object.IsAlwaysAnimate; });
    return WhenAll(std::vector{_backgroundModule->DiscViewCloseAsync(ClubCamera()), FadeModuleBase::CloseAsync()});
}

Task<> ClubEditSceneBase::PlayEffectSelectedSpotAsync()
{
    const ClubItemSpotMaster* spot = _model->SelectedSpot.Get();
    if (spot->IsDisk())
        co_await _backgroundModule->DiscViewOpenAsync(ClubCamera());
    else
        co_await _backgroundModule->DiscViewCloseAsync(ClubCamera());
    _backgroundModule->PlayEffectOneSpot(spot->Id);
}

Ref<Transform> ClubEditSceneBase::ClubCamera() const
{
    return _clubCamera->GetTransform();
}
