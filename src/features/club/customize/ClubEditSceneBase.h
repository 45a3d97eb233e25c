#pragma once

#include "features/club/customize/ClubCustomizeModel.h"
#include "framework/appbase/FadeModuleBase.h"

class BackButtonModule;
class ClubBackgroundModule;
class MenuButtonModule;
class StatusHeaderModule;
class TitleHeaderModule;

namespace Engine {
class Camera;
}

// The base of the screens on which club items are placed or upgraded. The club is visible behind these screens, and
// only the item on the selected spot plays its effect.
class ClubEditSceneBase : public FadeModuleBase {
public:
    Task<> CloseAsync() override;

protected:
    ClubEditSceneBase() = default;

    // Plays the effect of the item on the selected spot. For a turntable, the club is shown from above, otherwise from
    // the front.
    Task<> PlayEffectSelectedSpotAsync();
    Ref<Transform> ClubCamera() const;

    ModuleField<BackButtonModule> _backButtonModule{this, "_backButtonModule"};
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    ModuleField<StatusHeaderModule> _statusHeaderModule{this, "_statusHeaderModule"};
    ModuleField<MenuButtonModule> _menuButtonModule{this, "_menuButtonModule"};

    Wired<Camera> _clubCamera{this, "_clubCamera"};
    Ref<ClubBackgroundModule> _backgroundModule;
    std::shared_ptr<ClubCustomizeModel> _model;
};
