#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "framework/appbase/QZVModuleBase.h"

// A screen or module that is invisible until it fades in, and fades out when it closes. Both go by game time.
class FadeModuleBase : public QZVModuleBase {
public:
    static constexpr float FadeTime = 0.2f;

    Task<> OpenAsync() override;
    Task<> CloseAsync() override;

protected:
    FadeModuleBase() = default;

    // Who overrides it calls this one first.
    void OnWake() override;

    // That of its node, which gets one if the layout names none.
    Ref<CanvasGroup> _canvasGroup;
};
