#pragma once

#include "engine/motion/Ease.h"
#include "framework/popup/PopupAnimationBase.h"

namespace Orvel::Popup {

// Makes the window grow as it opens and shrink as it closes. It runs in real time, because popups also open while the
// game's clock is paused.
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
    // Groups that fade in while the window opens, and out while it closes.
    Wired<CanvasGroup[]> _faded{this, "_faded", Optional};
};

// The text is "seconds ease", such as "0.2 OutBack".
void ParseSetting(std::string_view text, ScalePopupAnimation::PopupMotion& motion);

} // namespace Orvel::Popup
