#include "features/club/items/ClubItemBuyPopup.h"

#include "features/club/items/ClubItemElement.h"
#include "features/club/items/ClubItemView.h"
#include "framework/appbase/Popup.h"
#include "framework/appbase/SimplePopup.h"
#include "master/club/ClubItemMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/Player.h"
#include "shared/api/IClubService.h"
#include "ui/items/RequiredStockList.h"
#include "ui/popup/BottomButtonElements.h"

using Shared::Objects::ClubItem;
using namespace Shared::Services;

namespace {

using Item = std::shared_ptr<ClubItem>;

Task<> BuyAsync(Item item, Ref<SimplePopup> popup, std::shared_ptr<bool> isRaised)
{
    co_await Merged(ApiClient::Create<IClubService>().BuyItemAsync(item->Id),
                    [item](const BuyClubItemResponse& reply) { ClubItemBuyPopup::ApplyPurchase(reply, item); });
    *isRaised = true;
    if (popup)
        popup->HideAsync().Forget();
}

Task<> ShowPriceAsync(Ref<SimplePopup> popup, Item item, const ClubItemDetailMaster* next,
                      std::shared_ptr<bool> isRaised)
{
    popup->SetTitle(item->Master()->Name);
    const auto element = co_await popup->AddComponentAsync<ClubItemElement>();
    co_await element->View()->SetDataAsync(item, {.ShowsNextLevel = true, .RunsName = true});

    bool isEnough = true;
    const std::vector<RequiredStock> price = next->GetRequiredStocks();
    if (!price.empty()) {
        const auto stocks = co_await popup->AddComponentAsync<RequiredStockListElement>();
        for (const auto& [stockId, amount] : price)
            isEnough &= stocks->List()->Add(stockId, amount)->IsEnough();
    }

    co_await popup->AddCloseButtonAsync();
    const auto upgrade = co_await popup->AddBottomButtonAsync(true);
    upgrade->SetText(GetText(CommonTextType::Upgrade));
    upgrade->GetButton()->SetInteractable(isEnough);
    OnPress(
        popup.Get(), upgrade->GetButton(), [=] { return BuyAsync(item, popup, isRaised); }, OutgameSE::ClubItemUpgrade);
    co_await popup->ShowAsync();
}

} // namespace

void ClubItemBuyPopup::ApplyPurchase(const BuyClubItemResponse& reply, const Item& offered)
{
    auto& owned = Player::Data->Inventory.ClubItems;
    if (!owned.contains(offered->Id))
        owned.insert_or_assign(offered->Id, offered);
    const Item& item = owned.at(offered->Id);
    item->Level = reply.Item->Level;
    item->EffectType = reply.Item->EffectType;
    Player::UpdateStocks(reply.Stocks);
}

Task<bool> ClubItemBuyPopup::StartAsync(Item item)
{
    const ClubItemDetailMaster* next = item->Master()->GetDetail(item->Level + 1);
    // There may be no next level any more: another popup may have upgraded the item to its highest level, or an update
    // may have withdrawn the item.
    if (!next)
        co_return Player::FindClubItem(item->Id) != nullptr;
    if (!next->IsAvailable()) {
        std::string message = GetText(CommonTextType::UnlockCondition) + "\n";
        for (const ConditionMaster* condition : next->Conditions())
            if (const std::string asked = condition->Expression(); !asked.empty())
                message += "\n" + asked;
        co_await Popup().ShowOkPopupAsync(message);
        co_return false;
    }

    const auto isRaised = std::make_shared<bool>(false);
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>();
    co_await popup->AwaitClosingAsync(ShowPriceAsync(popup, item, next, isRaised));
    co_return *isRaised;
}
