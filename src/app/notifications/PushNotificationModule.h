#pragma once

#include "app/notifications/PushNotificationCell.h"
#include "framework/scene/ModuleBase.h"

class PushNotificationView : public HorizontalSlidingView<PushNotificationCell, PushMessage> {};

// The overlay in which the banners of push messages slide in, above every screen.
class PushNotificationModule : public ModuleBase {
public:
    // The task ends when the banner has slid out again.
    Task<> ShowNotificationAsync(PushMessage notification) { return _view->ShowAsync({std::move(notification)}); }

private:
    Wired<PushNotificationView> _view{this, "_view"};
};
