#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "framework/appbase/QZVModuleBase.h"

// Base of screens and modules that are invisible until they open. They fade in when they open, and fade out when they
// close. The fades run in game time, so they stand still while the game's clock is paused.
class FadeModuleBase : public QZVModuleBase {
public:
    static constexpr float FadeTime = 0.2f;

    Task<> OpenAsync() override;
    Task<> CloseAsync() override;

protected:
    FadeModuleBase() = default;

    // An override must call this function first.
    void OnWake() override;

    // The CanvasGroup of this node. It is added when the layout does not contain one.
    Ref<CanvasGroup> _canvasGroup;
};
