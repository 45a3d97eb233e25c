#pragma once

#include "engine/services/PushMessages.h"
#include "engine/widgets/Button.h"
#include "ui/scrolling/HorizontalSlidingView.h"
#include "ui/text/LoopText.h"

// The banner of one push message. It disappears when the player taps it, or after enough time to read it.
class PushNotificationCell : public HorizontalSlidingCell {
public:
    void Initialize(const PushMessage& notification);

protected:
    Task<> WaitStandbyAnimationAsync(CancelToken token) override;

private:
    Task<> ScrollTextsAsync(CancelToken token);

    Wired<LoopText> _title{this, "_title"};
    Wired<LoopText> _message{this, "_message"};
    Wired<Button> _button{this, "_button"};
};
