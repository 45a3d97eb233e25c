#include "app/header/MenuButtonModule.h"

#include "assets/sound/SoundExtensions.h"
#include "engine/scene/Scenes.h"
#include "features/home/HomeNews.h"
#include "features/menu/OptionMenuPopup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/SceneManager.h"
#include "shared/services/HomeRecords.h"
#include "ui/NumberBadge.h"

REGISTER_COMPONENT(MenuButtonModule, FadeModuleBase);

bool MenuButtonModule::IsOptionMenuNotification(HomeNotificationType type)
{
    return type == HomeNotificationType::FriendRequest;
}

Task<> MenuButtonModule::OnChangeSceneAsync()
{
    _button.ResetForNextScreen();
    return {};
}

void MenuButtonModule::SetNotifications(HomeNotifications notifications)
{
    *_notifications = std::move(notifications);
    UpdateBadgeNumber();
}

void MenuButtonModule::UpdateNotification(HomeNotificationType type, int number)
{
    if (!*_notifications || !(*_notifications)->contains(type))
        return;
    (**_notifications)[type] = number;
    UpdateBadgeNumber();
}

void MenuButtonModule::UpdateBadgeNumber()
{
    int sum = 0;
    if (*_notifications) {
        for (const auto& [type, count] : **_notifications)
            sum += IsOptionMenuNotification(type) ? count : 0;
    }
    _badge->SetUp(sum);
}

void MenuButtonModule::OnStart()
{
    SoundExtensions::AddSE(_button->OnClick).Add(this, [] { OpenMenuAsync().Forget(); });
    UpdateBadgeNumber();
}

// Much of what home has counted may be done by now. The menu opens by it all the same, and the server's answer corrects
// what it shows.
Task<> MenuButtonModule::OpenMenuAsync()
{
    co_await OpenPopupAsync<OptionMenuPopup>(*_notifications);
    const auto news = co_await Outcome(HomeNews::FetchAsync());
    if (!news)
        co_return;
    if (!*_notifications)
        *_notifications = std::make_shared<HomeNotifications::element_type>();
    **_notifications = (*news)->Notifications;
    if (const auto button = SceneManager::GetModule<MenuButtonModule>())
        button->UpdateBadgeNumber();
    if (const auto menu = FindFirst<OptionMenuPopup>())
        menu->SetBadges(*_notifications);
}
