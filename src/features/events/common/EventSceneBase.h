#pragma once

#include "framework/appbase/BackgroundModule.h"

class BackButtonModule;
class MenuButtonModule;
class StatusHeaderModule;
struct EventMaster;

// The base of an event's screens: the event's picture lies behind them, and its music plays.
class EventSceneBase : public FadeModuleBase {
public:
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() override;

protected:
    EventSceneBase() = default;

    ModuleField<BackgroundModule> _backgroundModule{this, "_backgroundModule"};
    ModuleField<BackButtonModule> _backButtonModule{this, "_backButtonModule"};
    ModuleField<StatusHeaderModule> _statusHeaderModule{this, "_statusHeaderModule"};
    ModuleField<MenuButtonModule> _menuButtonModule{this, "_menuButtonModule"};
    // Each screen's initializer sets it.
    const EventMaster* _master = nullptr;
};
