#include "app/notifications/RemoteNotificationManager.h"

#include "app/notifications/PushNotificationModule.h"
#include "framework/scene/SceneManager.h"
#include "shared/Config.h"

#include <deque>

namespace {

std::deque<PushMessage> notificationQueue;
bool isInitialized = false;
bool isStopQueue = false;
bool isDisplaying = false;

// Shows all waiting messages. If a banner fails, its message is lost, and the messages after it wait for the next call.
Task<> DisplayNotificationAsync()
{
    if (std::exchange(isDisplaying, true))
        co_return;

    Ref<PushNotificationModule> module;
    const OnExit end([&module] {
        isDisplaying = false;
        if (module)
            SceneManager::UnloadModuleAsync(module).Forget();
    });
    while (!isStopQueue && !notificationQueue.empty()) {
        const PushMessage notification = std::move(notificationQueue.front());
        notificationQueue.pop_front();
        if (!module)
            module = co_await SceneManager::LoadModuleAsync<PushNotificationModule>({}, false);
        co_await module->ShowNotificationAsync(notification);
    }
}

} // namespace

void RemoteNotificationManager::Initialize()
{
    if (std::exchange(isInitialized, true))
        return;
    PushMessages::Get().OnReceived.Add(Owner::Program(), [](const PushMessage& notification) {
        notificationQueue.push_back(notification);
        DisplayNotificationAsync().Forget();
    });
    PushMessages::Get().Start(Orvel::Config::Instance().PushServiceAppId);
}

void RemoteNotificationManager::StopDisplayNotification()
{
    isStopQueue = true;
}

void RemoteNotificationManager::ResumeDisplayNotification()
{
    isStopQueue = false;
    DisplayNotificationAsync().Forget();
}
