#include "features/events/slot/SlotAutoResultPopup.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/CloneShown.h"
#include "master/events/SlotMasters.h"
#include "ui/items/StockIcon.h"

REGISTER_COMPONENT(SlotAutoResultPopup, QZVPopupContentBase);

Task<> SlotAutoResultPopup::ShowAsync(SlotAutoSaveData record)
{
    SetTitle(CommonTextType::SlotAutoResultTitle);
    const int plays = static_cast<int>(record.RewardIds.size());
    _view->Render(record);
    _playCountText->SetText(Format(CommonTextType::SlotAutoResultPlayCount, plays));
    _prevStockAmount->SetAmount(record.StockBefore);
    ShowPrizes(record);
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}

void SlotAutoResultPopup::ShowPrizes(const SlotAutoSaveData& record)
{
    constexpr int IconsPerRow = 5;
    constexpr float RowHeight = 144;
    std::map<int, int> amounts; // by stock id
    for (const SlotRewardMaster* reward : record.RewardMasters())
        amounts[reward->StockPrimaryKey] += reward->Amount * record.Multiplier;

    for (const auto& [stockId, amount] : amounts) {
        const auto icon = CloneShown(_stockIconBase);
        icon->SetIconAsync(stockId).Forget();
        icon->SetNumText(amount);
    }
    const int furtherRows = (static_cast<int>(amounts.size()) - 1) / IconsPerRow;
    const Ref<Rect> content = _content->GetRect();
    content->SetHeight(content->Height() + static_cast<float>(furtherRows) * RowHeight);
}
