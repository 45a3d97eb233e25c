#include "features/home/HomeNotifyIconsView.h"

#include "shared/services/HomeRecords.h"
#include "ui/NumberBadge.h"

REGISTER_COMPONENT(HomeNotifyIconsView);

void HomeNotifyIconsView::SetBadge(const HomeNotifications& notifications)
{
    using enum Shared::Services::HomeNotificationType;
    _informationIconBadge->SetUp(CountOf(notifications, Info));
    _presentIconBadge->SetUp(CountOf(notifications, Present));
    _likeIconBadge->SetUp(CountOf(notifications, Like));
}
