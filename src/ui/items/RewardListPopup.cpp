#include "ui/items/RewardListPopup.h"

#include "engine/canvas/Rect.h"
#include "ui/items/RewardListView.h"

#include <cmath>

REGISTER_COMPONENT(RewardListPopup, QZVPopupContentBase);

using Shared::Objects::Reward;

Task<> RewardListPopup::ShowAsync(PopupText title, PopupText message, Rewards receivedItems,
                                  std::function<void(Ref<RewardListPopup>)> onShow)
{
    if (receivedItems.empty())
        co_return;

    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<RewardListPopup>();
    popup->SetTitle(title);
    popup->_message->SetText(message.text);
    popup->_message->SetActive(!message.text.empty());
    // ShowRewards() throws when a reward is missing in the tables. The error is only logged, so that the popup still
    // opens and gets its close button.
    RunGuarded([&] { popup->ShowRewards(Merge(receivedItems)); });
    co_await popup->AwaitClosingAsync(popup->OpenAsync(std::move(onShow)));
}

Task<> RewardListPopup::OpenAsync(std::function<void(Ref<RewardListPopup>)> onShow)
{
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
    if (onShow)
        onShow(this);
}

RewardListPopup::Rewards RewardListPopup::Merge(const Rewards& rewards)
{
    const auto thingOf = [](const Reward& reward) {
        return std::tuple(reward.Category, reward.Id, reward.EpisodeCategory);
    };
    Rewards merged;
    for (const Reward& reward : rewards) {
        const auto same = std::ranges::find(merged, thingOf(reward), thingOf);
        if (same == merged.end()) {
            merged.push_back(reward);
        } else {
            same->Num += reward.Num;
            same->NeedsPrefixFreeDiamond |= reward.NeedsPrefixFreeDiamond;
        }
    }
    return merged;
}

void RewardListPopup::ShowRewards(Rewards rewards)
{
    const bool isSingle = rewards.size() == 1;
    _singelRewardCell->SetActive(isSingle);
    _itemList->SetActive(!isSingle);
    if (isSingle) {
        _singelRewardCell->UpdateData(rewards.front());
    } else {
        FitGridTo(rewards.size());
        _itemList->Initialize();
        _itemList->SetList(std::move(rewards));
    }
}

void RewardListPopup::FitGridTo(std::size_t count)
{
    const Vector2 most = _mostColumnsAndRows;
    const float columns = std::min(static_cast<float>(count), most.x);
    const float rows = std::min(std::ceil(static_cast<float>(count) / columns), most.y);
    _itemList->GetRect()->SetSize(Vector2{columns, rows} * *_gridPitch + *_gridMargin);
}
