#pragma once

#include "framework/appbase/BackgroundModule.h"

class BackButtonModule;
class MenuButtonModule;
class StatusHeaderModule;
struct EventMaster;

// The base of most screens of an event. They show the event's picture in the background, and play its music. An event
// without music of its own gets the ordinary background music.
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
    // The event of this screen. The initializer of each derived screen must set it.
    const EventMaster* _master = nullptr;
};
