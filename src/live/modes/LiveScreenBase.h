#pragma once

#include "framework/scene/ModuleBase.h"

class LiveMainPresenter;

// The screen of one kind of live. It sets the live's scene up in its own way; then the song's title is shown while the
// screen opens, and the live is played. Nobody goes back to it.
class LiveScreenBase : public ModuleBase {
public:
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() final;

protected:
    // When the screen has opened.
    virtual Task<> PlayAsync();

    ModuleField<LiveMainPresenter> _mainModule{this, "_mainModule", {.ForceUnload = true}};
    // From the server's answer to the start.
    std::int64_t _playId = 0;
};
