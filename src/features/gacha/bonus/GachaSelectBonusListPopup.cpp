#include "features/gacha/bonus/GachaSelectBonusListPopup.h"

#include "assets/sound/SoundExtensions.h"
#include "core/Strings.h"
#include "features/gacha/GachaDrawHelper.h"
#include "features/items/ConvertedRewardsPopup.h"
#include "framework/popup/OpenPopup.h"
#include "master/gacha/GachaMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/Player.h"
#include "shared/api/IGachaService.h"
#include "shared/helpers/EnumHelper.h"
#include "shared/logic/ChosenReward.h"
#include "ui/items/RewardIcon.h"
#include "ui/items/RewardListPopup.h"

using namespace Shared::Services;

REGISTER_COMPONENT(GachaSelectBonusItemView);
REGISTER_COMPONENT(GachaSelectBonusListView);
REGISTER_COMPONENT(GachaSelectBonusListPopup, QZVPopupContentBase);
REGISTER_COMPONENT(GachaSelectBonusConfirmPopup, QZVPopupContentBase);

namespace {

std::vector<GachaSelectBonusChoice> ChoicesOf(const GachaMaster* gacha)
{
    std::vector<GachaSelectBonusChoice> choices;
    for (const int cardId : gacha->SelectBonusCardsPrimaryKey)
        choices.push_back({.Reward = Player::GetCardReward(cardId), .CardId = cardId});
    for (const RewardMaster* reward : gacha->SelectBonusRewards())
        choices.push_back({.Reward = Shared::Logic::ChosenReward(reward), .RewardId = reward->Id});
    return choices;
}

// Requests the chosen bonus from the server. Returns how many drawn cards already count towards the next bonus.
Task<int> ReceiveAsync(const GachaMaster* gacha, GachaSelectBonusChoice choice)
{
    const auto service = ApiClient::Create<IGachaService>();
    const auto reply = co_await Merged(service.SelectBonusAsync(gacha->Id, choice.CardId, choice.RewardId));
    co_await ConvertedRewardsPopup::ShowAsync(reply.Inventory, /*ignoreCard*/ true);
    co_return reply.SelectBonusCount;
}

} // namespace

void GachaSelectBonusItemView::UpdateData(const GachaSelectBonusChoice& choice)
{
    const bool canReceive = choice.Reward.Num > 0;
    _icon->SetIconAsync(choice.Reward).Forget();
    _name->SetText(ReplaceAll(choice.Reward.NameAndNum(), "]", "]\n"));
    _ownedCover->SetActive(!canReceive);
    _buttonName->SetText(EnumText(canReceive ? CommonTextType::Receive : CommonTextType::AlreadyGot));
    _receiveButton->SetInteractable(canReceive);
}

Task<std::optional<int>> GachaSelectBonusListPopup::ShowAsync(const GachaMaster* gacha)
{
    // If there is no bonus that the player can take, do not ask. The gauge stays full, and the choice is offered again
    // later.
    if (std::ranges::none_of(ChoicesOf(gacha), [](const auto& choice) { return choice.Reward.Num > 0; }))
        co_return std::nullopt;
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<GachaSelectBonusListPopup>();
    const auto received = co_await popup->_answer.WhenClosedAsync(popup->OpenAsync(gacha));
    if (!received)
        co_return std::nullopt;
    co_await RewardListPopup::ShowAsync(CommonTextType::AcquiredRewards, CommonTextType::RewardReceived,
                                        {received->Reward});
    co_return received->Count;
}

Task<> GachaSelectBonusListPopup::OpenAsync(const GachaMaster* gacha)
{
    SetTitle(CommonTextType::GachaSelectBonus, gacha->Name);
    _list->Initialize();
    _list->SetList(ChoicesOf(gacha));
    SoundExtensions::AddSE(_list->OnSelected()).Subscribe(this, [this, gacha](const GachaSelectBonusChoice& choice) {
        ChooseAsync(gacha, choice).Forget();
    });
    co_await ShowAsync();
}

Task<> GachaSelectBonusListPopup::ChooseAsync(const GachaMaster* gacha, GachaSelectBonusChoice choice)
{
    if (!co_await OpenPopupAsync<GachaSelectBonusConfirmPopup>(choice.Reward))
        co_return;
    const auto count = co_await UnlessRefused(ReceiveAsync(gacha, choice), GachaDrawHelper::Refusals());
    if (count)
        _answer.Give(Received{choice.Reward, *count});
    else
        co_await OfferToCloseAsync();
}

Task<> GachaSelectBonusListPopup::OfferToCloseAsync()
{
    if (!std::exchange(_canClose, true))
        co_await AddCloseButtonAsync();
}

Task<bool> GachaSelectBonusConfirmPopup::ShowAsync(Shared::Objects::Reward reward)
{
    return _answer.WhenClosedAsync(OpenAsync(std::move(reward)));
}

Task<> GachaSelectBonusConfirmPopup::OpenAsync(Shared::Objects::Reward reward)
{
    SetTitle(CommonTextType::Confirm);
    _icon->SetIconAsync(reward).Forget();
    _name->SetText(reward.NameAndNum());
    co_await AddCancelButtonAsync();
    co_await AddButtonAsync("OK", [this] { _answer.Give(true); });
    co_await ShowAsync();
}
