#pragma once

#include "app/header/HomeNotifications.h"
#include "framework/appbase/FadeModuleBase.h"

class BannerCarousel;
class BannerWindowView;
class CharacterModule;
class HomeAndMenuButtons;
class HomeBackgroundView;
class HomeMissionView;
class HomeNotifyIconsView;
struct HomeGenericButtonMaster;
class MenuButtonModule;
class StatusHeaderModule;
namespace Engine {
class Button;
class Image;
class Label;
} // namespace Engine
namespace Shared::Objects {
struct HomeBanner;
}
namespace Shared::Services {
struct HomeMissionData;
}

// The screen to which the player returns, and the root of the way back. Its ways to the other screens are links in
// its layout. It opens even when something that it shows cannot be had.
class HomePresenter : public FadeModuleBase {
public:
    // Queues something to be shown when home has opened the next time.
    static void AddOpenTask(std::function<Task<>()> task);

    Task<> InitializeAsync() override;
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() override;

    // Asks the server what is new, plays what belongs before home, and shows the rest on badges and banners.
    Task<> GetHomeDataAsync();

private:
    void ShowNews(HomeNotifications counts, const std::optional<Shared::Services::HomeMissionData>& mission);
    void ShowBanners(std::vector<Shared::Objects::HomeBanner> banners);
    Task<> ShowCampaignButtonAsync();
    Task<> TellNewsAsync();
    // What diamonds have brought about is told at once.
    Task<> TellOfPaymentAsync();
    Task<> ConfirmReturnToTitleAsync();

    ModuleField<StatusHeaderModule> _statusHeaderModule{this, "_statusHeaderModule"};
    ModuleField<MenuButtonModule> _menuButtonModule{this, "_menuButtonModule"};
    ModuleField<CharacterModule> _characterModule{this, "_characterModule"};
    Wired<HomeBackgroundView> _background{this, "_background"};
    Wired<HomeAndMenuButtons> _buttonsView{this, "_buttonsView"};
    Wired<HomeMissionView> _missionView{this, "_missionView"};
    Wired<HomeNotifyIconsView> _notifyView{this, "_notifyView"};
    Wired<BannerCarousel> _banner{this, "_banner"};
    Wired<BannerWindowView> _bannerWindowView{this, "_bannerWindowView"};
    Wired<Button> _genericHomeButton{this, "_genericHomeButton"};
    Wired<Image> _genericHomeButtonImage{this, "_genericHomeButtonImage"};
    Wired<Label> _genericHomeButtonText{this, "_genericHomeButtonText"};

    bool _hasBanners = false;
    bool _isOpen = false;
};
