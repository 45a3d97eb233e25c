#include "features/items/ConvertedRewardsPopup.h"

#include "app/home/HomeNews.h"
#include "framework/appbase/LongTextPopup.h"
#include "framework/list/VerticalGridListManager.h"
#include "framework/popup/OpenPopup.h"
#include "master/system/HelpMaster.h"
#include "shared/helpers/CommonValueType.h"
#include "shared/services/HomeRecords.h"
#include "ui/items/RewardIcon.h"

class ConvertedRewardListCell : public ListItemViewBase<ConvertedRewardsPopup::Row> {
public:
    void UpdateData(const ConvertedRewardsPopup::Row& row) override
    {
        _beforeIcon->GetNode()->Parent()->SetActive(row.Before.has_value());
        if (row.Before) {
            _beforeIcon->SetIconAsync(*row.Before).Forget();
            _beforeText->SetText(row.Before->NameAndNum());
        }
        _afterIcon->SetIconAsync(row.After).Forget();
        _afterText->SetText(row.After.NameAndNum());
    }

private:
    Wired<RewardIcon> _beforeIcon{this, "_beforeIcon"};
    Wired<RewardIcon> _afterIcon{this, "_afterIcon"};
    Wired<Label> _beforeText{this, "_beforeText"};
    Wired<Label> _afterText{this, "_afterText"};
};

class ConvertedRewardListView : public VerticalGridListManager<ConvertedRewardListCell, ConvertedRewardsPopup::Row> {};

REGISTER_COMPONENT(ConvertedRewardListCell);
REGISTER_COMPONENT(ConvertedRewardListView);
REGISTER_COMPONENT(ConvertedRewardsPopup, QZVPopupContentBase);

static const HomeNews conversions(HomeOrder::Conversions, [](const auto& news, HomeNews::Notices& notices) {
    if (news.Inventory && !news.Inventory->ConvertedRewards.empty())
        notices.push_back([inventory = news.Inventory] { return ConvertedRewardsPopup::ShowAsync(inventory); });
});

Task<> ConvertedRewardsPopup::ShowAsync(std::shared_ptr<Shared::Objects::Inventory> inventory, bool ignoreCard)
{
    if (!inventory)
        co_return;
    std::vector<Row> rows;
    for (const auto& [granted, converted] : inventory->ConvertedRewards) {
        if (ignoreCard && granted.Category == RewardCategory::Card)
            continue;
        std::optional before = granted;
        for (const Shared::Objects::Reward& after : converted)
            rows.push_back({std::exchange(before, std::nullopt), after});
    }
    if (rows.empty())
        co_return;

    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<ConvertedRewardsPopup>();
    co_await popup->AwaitClosingAsync(popup->ShowAsync(std::move(rows)));
}

Task<> ConvertedRewardsPopup::ShowAsync(std::vector<Row> rows)
{
    SetTitle(CommonTextType::ItemConvert);
    const HelpMaster* help =
        HelpMaster::GetOrDefault(CommonValueTypeExtensions::GetValue(CommonValueType::ConvertedRewardHelpId));
    _helpButton->SetActive(help != nullptr);
    OnPress(this, _helpButton, [help] { return OpenPopupAsync<LongTextPopup>(help->Title, help->Content); });

    _listView->Initialize();
    _listView->SetList(std::move(rows));
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
