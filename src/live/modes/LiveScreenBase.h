#pragma once

#include "framework/scene/ModuleBase.h"

class LiveMainPresenter;

// The base of the screens for the different ways to play a live. A derived class sets up `_mainModule` when it is
// initialized. The song's title is shown while the screen opens. After that, the live is played. The player cannot go
// back to such a screen.
class LiveScreenBase : public ModuleBase {
public:
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() final;

protected:
    // Plays the live. Called when the screen has opened.
    virtual Task<> PlayAsync();

    ModuleField<LiveMainPresenter> _mainModule{this, "_mainModule", {.ForceUnload = true}};
    // The id that the server gave to this play when it started.
    std::int64_t _playId = 0;
};
