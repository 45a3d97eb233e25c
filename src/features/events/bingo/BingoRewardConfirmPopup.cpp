#include "features/events/bingo/BingoRewardConfirmPopup.h"

#include "framework/list/VerticalGridListManager.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/EnumHelper.h"
#include "shared/logic/EventBingo.h"
#include "ui/items/RewardIcon.h"
#include "ui/paging/MultiPageSelector.h"
#include "ui/tabs/ScrollToggleExtensions.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

struct BingoRewardPhaseSelectData {
    const BingoCardMaster* Master;
    const BingoCardMaster* NextMaster; // null for the last phase
    bool IsPassed;

    std::string Cards() const
    {
        const std::string from = Format(CommonTextType::BingoCardLoopNo, Master->MinCardNumber);
        if (!NextMaster)
            return from;
        const int last = NextMaster->MinCardNumber - 1;
        return (last > Master->MinCardNumber ? from : "") + Format(CommonTextType::BingoCardNo, last);
    }
};

class BingoRewardPhaseSelectButton : public MultiPageSelectorCell<BingoRewardPhaseSelectData> {
public:
    Event<>& OnClick() override { return _button->OnClick; }

    void UpdateContent(const BingoRewardPhaseSelectData& phase, bool isSelected) override
    {
        _label->SetText(phase.Cards());
        _chosen->SetActive(isSelected);
        _button->SetInteractable(!phase.IsPassed);
    }

private:
    Wired<Button> _button{this, "_button"};
    Wired<Label> _label{this, "_label"};
    Wired<Node> _chosen{this, "_chosen"};
};

class BingoRewardPhaseSelector : public MultiPageSelector<BingoRewardPhaseSelectButton, BingoRewardPhaseSelectData> {};

struct BingoRewardCellModel {
    const BingoRewardMaster* Master;
    int RemainingNum;
};

class BingoRewardCell : public ListItemViewBase<BingoRewardCellModel> {
public:
    void UpdateData(const BingoRewardCellModel& data) override
    {
        const Shared::Objects::Reward reward = data.Master->ToReward();
        _itemIcon->SetIconAsync(reward).Forget();
        _name->SetText(reward.Name());
        _amount->SetText(fmt::format("×{}", reward.Num));
        _amountInBox->SetText(fmt::format("{}/{}", data.RemainingNum, data.Master->MaxAmount));
    }

private:
    Wired<RewardIcon> _itemIcon{this, "_itemIcon"};
    Wired<Label> _name{this, "_name"};
    Wired<Label> _amount{this, "_amount"};
    Wired<Label> _amountInBox{this, "_amountInBox"};
};

class BingoRewardList : public VerticalGridListManager<BingoRewardCell, BingoRewardCellModel> {};

REGISTER_COMPONENT(BingoRewardPhaseSelectButton);
REGISTER_COMPONENT(BingoRewardPhaseSelector);
REGISTER_COMPONENT(BingoRewardCell);
REGISTER_COMPONENT(BingoRewardList);
REGISTER_COMPONENT(BingoRewardConfirmPopup, QZVPopupContentBase);

namespace {

std::vector<BingoRewardPhaseSelectData> PhasesSeenFrom(const BingoCardMaster* current)
{
    std::vector<BingoRewardPhaseSelectData> phases;
    for (const BingoCardMaster* phase : BingoCardMaster::GetList()) {
        if (!phases.empty())
            phases.back().NextMaster = phase;
        phases.push_back({phase, nullptr, phase->MinCardNumber < current->MinCardNumber});
    }
    return phases;
}

std::vector<BingoRewardCellModel> RewardsOf(const BingoCardMaster* phase, BingoRewardCategory category,
                                            const OrderedMap<int, int>& received)
{
    std::vector<BingoRewardCellModel> rewards;
    for (const BingoRewardMaster* row : BingoRewardMaster::GetList()) {
        if (row->RewardPhaseId != phase->RewardPhaseId || row->Category != category)
            continue;
        const int* count = received.Find(row->Id);
        rewards.push_back({row, row->MaxAmount - (count ? *count : 0)});
    }
    return rewards;
}

} // namespace

Task<> BingoRewardConfirmPopup::ShowAsync(Shared::Services::BingoModel model)
{
    SetTitle(CommonTextType::RewardsConfirm);
    _cardNumber->SetText(Format(CommonTextType::BingoCardNo, model.CardNumber));

    const BingoCardMaster* current = Shared::Logic::EventBingo::GetBingoCardMaster(model.CardNumber);
    const auto phases = PhasesSeenFrom(current);
    _phaseSelector->SetData(phases);
    _phaseSelector->OnSelectChanged().Subscribe(
        this, [this](int phase) { _selection.Set({phase, _selection.Get().second}); });
    _phaseSelector->Select(static_cast<int>(std::ranges::count_if(phases, &BingoRewardPhaseSelectData::IsPassed)));

    using enum BingoRewardCategory;
    const auto tabs = _categoryTab->Create({EnumText(Bingo), EnumText(Hit), EnumText(Complete)});
    ToggleExtensions::OnSelectChanged(tabs).Subscribe(
        this, [this](int tab) { _selection.Set({_selection.Get().first, static_cast<BingoRewardCategory>(tab)}); });

    _rewardList->Initialize();
    const auto refill = ScrollToggleExtensions::Bind(_selection, Ref<BingoRewardList>(_rewardList));
    _selection.Subscribe(this, [=](Selection selection) {
        const BingoCardMaster* phase = phases[selection.first].Master;
        refill(RewardsOf(phase, selection.second, phase == current ? model.GotRewards : OrderedMap<int, int>()),
               selection);
    });

    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
