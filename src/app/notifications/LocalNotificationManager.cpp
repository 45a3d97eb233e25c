#include "app/notifications/LocalNotificationManager.h"

#include "app/notifications/LocalNotificationSaveData.h"
#include "engine/app/Application.h"
#include "shared/Player.h"
#include "shared/extensions/DateTimeExtensions.h"
#include "shared/helpers/DateTimeHelper.h"

using Shared::Extensions::DateTimeExtensions::IsMidnight;

REGISTER_COMPONENT(LocalNotificationManager);

namespace {

bool IsWanted(LocalNotificationKind kind, int seconds)
{
    if (seconds < 1)
        return false;
    const auto settings = LocalNotificationSaveData::Load();
    if (std::ranges::count(settings.DisabledKinds, kind) > 0)
        return false;
    return !settings.MidnightDisabled || !IsMidnight(DateTimeHelper::Now().AddSeconds(seconds));
}

} // namespace

void LocalNotificationManager::OnWake()
{
    _localNotification = std::make_unique<AndroidLocalNotification>();
    _localNotification->RemoveAll();
    Application::OnPause.Add(this, RegisterNotifications);
    Application::OnQuit.Add(this, RegisterNotifications);
    Application::OnResume.Add(this, [] { _localNotification->RemoveAll(); });
}

void LocalNotificationManager::RegisterNotifications()
{
    const int untilFull =
        Player::Data ? static_cast<int>(Player::Data->Voltage.GetMaxRecoveryTime().TotalSeconds()) : 0;
    if (IsWanted(LocalNotificationKind::VoltageMax, untilFull))
        _localNotification->Add(LocalNotificationKind::VoltageMax, untilFull);
}
