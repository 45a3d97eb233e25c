#include "app/header/MenuButtonModule.h"

#include "assets/sound/SoundExtensions.h"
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
    if (const auto button = SceneManager::GetModule<MenuButtonModule>())
        button->UpdateBadgeNumber();
}

void MenuButtonModule::CountDown(HomeNotificationType type)
{
    UpdateNotification(type, std::max(0, CountOf(*_notifications, type) - 1));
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

Task<> MenuButtonModule::OpenMenuAsync()
{
    return OpenPopupAsync<OptionMenuPopup>(*_notifications);
}
