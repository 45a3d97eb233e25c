#pragma once

#include "app/header/HomeNotifications.h"
#include "app/header/SharedButton.h"
#include "framework/PerLogin.h"
#include "framework/appbase/FadeModuleBase.h"

class NumberBadge;

// The menu button of the standard screens. Its badge counts what waits inside the menu.
class MenuButtonModule : public FadeModuleBase {
public:
    using HomeNotificationType = Shared::Services::HomeNotificationType;

    static bool IsOptionMenuNotification(HomeNotificationType type);

    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override { _button.Restore(); }

    // They outlive the module.
    void SetNotifications(HomeNotifications notifications);
    static const HomeNotifications& Notifications() { return *_notifications; }
    // What has changed since home was seen. Only for a type that has an entry.
    static void UpdateNotification(HomeNotificationType type, int number);
    // One of them is done.
    static void CountDown(HomeNotificationType type);
    void UpdateBadgeNumber();

    void SetActive(bool isActive) { GetNode()->SetActive(isActive); }
    // Until the next screen.
    void Disable() { _button->SetInteractable(false); }

protected:
    void OnStart() override;

private:
    static Task<> OpenMenuAsync();

    static inline PerLogin<HomeNotifications> _notifications;

    SharedButton _button{this, "_button"};
    Wired<NumberBadge> _badge{this, "_badge"};
};
