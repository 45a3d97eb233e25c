#pragma once

#include "engine/motion/Ease.h"
#include "framework/popup/PopupAnimationBase.h"

namespace Orvel::Popup {

// The window grows as it opens and shrinks as it closes. That takes real time: a paused game has popups too.
class ScalePopupAnimation : public PopupAnimationBase {
public:
    struct PopupMotion {
        Ease TweenEaseType = Ease::Unset;
        float Duration = 0;
    };

protected:
    Task<> PlayMotionAsync(bool isOpen) override;

private:
    Setting<PopupMotion> _showMotion{this, "_showMotion"};
    Setting<PopupMotion> _hideMotion{this, "_hideMotion"};
    Setting<float> _smallScale{this, "smallScale"};
    // These fade in and out meanwhile.
    Wired<CanvasGroup[]> _faded{this, "_faded", Optional};
};

// "seconds ease"
void ParseSetting(std::string_view text, ScalePopupAnimation::PopupMotion& motion);

} // namespace Orvel::Popup
