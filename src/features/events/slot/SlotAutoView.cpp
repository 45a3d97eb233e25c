#include "features/events/slot/SlotAutoView.h"

#include "features/events/slot/SlotAutoSaveData.h"
#include "master/events/SlotMasters.h"

REGISTER_COMPONENT(SlotAutoView);

void SlotAutoView::Show(const SlotAutoSaveData& record)
{
    SetActive(true);
    const int price = record.UseAmount();
    if (_useAmountText)
        _useAmountText->SetAmount(price);
    if (_maxCountText)
        _maxCountText->SetNumber(price > 0 ? record.StockAmount() / price : 0);
    Render(record);
}

void SlotAutoView::Render(const SlotAutoSaveData& record)
{
    const auto rewards = record.RewardMasters();
    _stockAmountText->SetAmount(record.StockAmount());
    if (_playCountText)
        _playCountText->SetNumber(static_cast<int>(rewards.size()));
    for (int index = 0; index < _effectCountTexts.Count(); ++index)
        _effectCountTexts[index]->SetNumber(
            static_cast<int>(std::ranges::count(rewards, index + 1, &SlotRewardMaster::EffectId)));
    _chanceCountText->SetNumber(record.ChanceCount);
}
