#pragma once

#include "app/header/HomeNotifications.h"
#include "app/header/SharedButton.h"
#include "framework/PerLogin.h"
#include "framework/appbase/FadeModuleBase.h"

class NumberBadge;

// The menu button of the standard screens. Its badge shows how many new things there are in the menu.
class MenuButtonModule : public FadeModuleBase {
public:
    using HomeNotificationType = Shared::Services::HomeNotificationType;

    static bool IsOptionMenuNotification(HomeNotificationType type);

    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override { _button.Restore(); }

    // Sets the counts for the badge. They are kept even when the module is destroyed.
    void SetNotifications(HomeNotifications notifications);
    static const HomeNotifications& Notifications() { return *_notifications; }
    // Updates a count that has changed since the home screen received it from the server. Does nothing if the server
    // has sent no count of this type.
    static void UpdateNotification(HomeNotificationType type, int number);
    // Reduces the count by one. Call it when the player has dealt with one of the new things.
    static void CountDown(HomeNotificationType type);
    void UpdateBadgeNumber();

    void SetActive(bool isActive) { GetNode()->SetActive(isActive); }
    // Disables the button until the next screen opens.
    void Disable() { _button->SetInteractable(false); }

protected:
    void OnStart() override;

private:
    static Task<> OpenMenuAsync();

    static inline PerLogin<HomeNotifications> _notifications;

    SharedButton _button{this, "_button"};
    Wired<NumberBadge> _badge{this, "_badge"};
};
