#pragma once

#include "app/notifications/PushNotificationCell.h"
#include "framework/scene/ModuleBase.h"

class PushNotificationView : public HorizontalSlidingView<PushNotificationCell, PushMessage> {};

// The overlay on which push messages slide in, over whatever screen is shown.
class PushNotificationModule : public ModuleBase {
public:
    // Done when its banner has slid out.
    Task<> ShowNotificationAsync(PushMessage notification) { return _view->ShowAsync({std::move(notification)}); }

private:
    Wired<PushNotificationView> _view{this, "_view"};
};
