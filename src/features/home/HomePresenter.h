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

// The home screen. Most of its buttons to other screens are LinkButtons in the layout. The back button never leads
// further back than home. The screen opens even if some of its content cannot be loaded.
class HomePresenter : public FadeModuleBase {
public:
    // Queues a task, for example one that shows a popup. The task runs when home is open.
    static void AddOpenTask(std::function<Task<>()> task);

    Task<> InitializeAsync() override;
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() override;

    // Requests the news from the server, updates the badges, and plays the animations of LoginPerformances. The first
    // call that succeeds then shows the banners.
    Task<> GetHomeDataAsync();

private:
    void ShowNews(HomeNotifications counts, const std::optional<Shared::Services::HomeMissionData>& mission);
    void ShowBanners(std::vector<Shared::Objects::HomeBanner> banners);
    Task<> ShowCampaignButtonAsync();
    Task<> TellNewsAsync();
    // Called when the player has paid with diamonds on this screen. Requests the news again, and shows what the payment
    // has brought.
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
