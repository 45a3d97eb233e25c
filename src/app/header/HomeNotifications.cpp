#include "app/header/HomeNotifications.h"

int CountOf(const HomeNotifications& notifications, Shared::Services::HomeNotificationType type)
{
    return notifications && notifications->contains(type) ? notifications->at(type) : 0;
}
