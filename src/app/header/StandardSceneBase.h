#pragma once

#include "framework/appbase/BackgroundModule.h"

class BackButtonModule;
class MenuButtonModule;
class StatusHeaderModule;
class TitleHeaderModule;

// The base of most screens. Their content is drawn between the shared background and the shared headers. The headers
// cover the top 140 units of the screen.
class StandardSceneBase : public FadeModuleBase {
public:
    Task<> OpenAsync() override;

protected:
    StandardSceneBase() = default;

    virtual BackgroundModule::Mode BackgroundMode() const { return BackgroundModule::Mode::Basic; }
    virtual std::string BackgroundTexturePath() const { return {}; }

    ModuleField<BackgroundModule> _backgroundModule{this, "_backgroundModule"};
    ModuleField<BackButtonModule> _backButtonModule{this, "_backButtonModule"};
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    ModuleField<StatusHeaderModule> _statusHeaderModule{this, "_statusHeaderModule"};
    ModuleField<MenuButtonModule> _menuButtonModule{this, "_menuButtonModule"};
};
