#include "features/events/common/EventCommonButtonsView.h"

#include "engine/canvas/Rect.h"
#include "features/exchange/ExchangeShopListPresenter.h"
#include "features/exchange/ExchangeShopTopPresenter.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/events/EventMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/items/StockMaster.h"
#include "master/missions/MissionMaster.h"
#include "shared/Player.h"
#include "ui/effects/TextureExtensions.h"

class AchievementMissionPresenter;
class TimeLimitedMissionPresenter;

REGISTER_COMPONENT(EventCommonButtonsView);

void EventCommonButtonsView::Initialize(const EventMaster* master)
{
    _missionButton->SetActive(master->ShowMissionButton);
    OnPress(this, _missionButton, [] { return SceneManager::LoadSceneAsync<TimeLimitedMissionPresenter>(); });

    _achievementButton->SetActive(AchievementMaster::Any([master](const AchievementMaster* row) {
        return !row->IsHidden && row->EventType != EventType::None && row->EventType == master->Type;
    }));
    OnPress(this, _achievementButton, [] { return SceneManager::LoadSceneAsync<AchievementMissionPresenter>(); });

    _exchangeShopButton->SetActive(master->ShowExchangeButton);
    if (master->ShowExchangeButton)
        ShowShop(master);
}

void EventCommonButtonsView::AddButton(Ref<Button> button)
{
    button->GetNode()->SetParent(GetNode());
    button->GetRect()->SetFree(false);
}

void EventCommonButtonsView::ShowShop(const EventMaster* master)
{
    const ExchangeMaster* shop = ExchangeMaster::GetOrDefault(master->ExchangeShopId);
    if (!shop) {
        OnPress(this, _exchangeShopButton, [] {
            return SceneManager::LoadSceneAsync<ExchangeShopListPresenter>(
                [context = std::make_shared<ShopCategoryCarouselContext>()](auto screen) {
                    return screen->InitializeAsync(context);
                });
        });
        return;
    }
    OnPress(this, _exchangeShopButton, [shop] {
        return SceneManager::LoadSceneAsync<ExchangeShopTopPresenter>(
            [shop](auto screen) { return screen->InitializeAsync(shop, nullptr); });
    });

    const std::vector<int> currencies = shop->GetRequiredStocks();
    if (currencies.size() != 1)
        return;
    _requiredStock->SetActive(true);
    _requiredStockText->SetAmount(Player::GetStockNum(currencies.front()));
    ShowTexture(StockMaster::Get(currencies.front())->GetFramelessIconAsync(), _requiredStockIcon);
}
