#include "features/exchange/ExchangeCountSelectPopup.h"

#include "assets/sound/SoundExtensions.h"
#include "core/Numbers.h"
#include "core/Strings.h"
#include "master/items/ExchangeMaster.h"
#include "ui/buttons/HoldButton.h"

REGISTER_COMPONENT(ExchangeCountSelectPopup, QZVPopupContentBase);

Task<int> ExchangeCountSelectPopup::ShowAsync(const ExchangeItemMaster* master, int maxExchangeableCount)
{
    _maxCount = std::max(maxExchangeableCount, 1);
    return _answer.WhenClosedAsync(OpenAsync(master));
}

Task<> ExchangeCountSelectPopup::OpenAsync(const ExchangeItemMaster* master)
{
    const bool isVote = master->Exchange()->IsPollingPlace;
    SetTitle(isVote ? CommonTextType::VoteNumberSelect : CommonTextType::ExchangeNumberSelect);
    ShowOffer(master, isVote ? CommonTextType::HowManyToVote : CommonTextType::HowManyToExchange);
    SoundExtensions::AddSE(_count, OutgameSE::Select, 1).Subscribe(this, [this, master](int count) {
        _inputField->SetSilently(std::to_string(count));
        _subButton->SetInteractable(count > 1);
        _addButton->SetInteractable(count < _maxCount);
        ShowPrice(master, count);
    });
    ListenToCounter();

    co_await AddCancelButtonAsync();
    co_await AddButtonAsync(isVote ? CommonTextType::Vote : CommonTextType::Exchange, [this] {
        _inputField->Blur();
        _answer.Give(_count.Get());
    });
    co_await ShowAsync();
    // Opening the popup has put the focus on its text field. Take it away again: few players type the count, and on a
    // phone the keyboard would cover the price.
    _inputField->Blur();
}

void ExchangeCountSelectPopup::ListenToCounter()
{
    _inputField->OnEndEdit.Add(this, [this](const std::string& text) {
        SetCount(text.empty() ? 0 : ParseInt(text).value_or(_count.Get()));
        _inputField->SetSilently(std::to_string(_count.Get()));
    });
    _addButton->OnHoldAccelerate().Subscribe(this, [this](bool) { SetCount(std::int64_t{_count.Get()} + 1); });
    _subButton->OnHoldAccelerate().Subscribe(this, [this](bool) { SetCount(_count.Get() - 1); });
}

void ExchangeCountSelectPopup::SetCount(std::int64_t count)
{
    _count.Set(static_cast<int>(Clamp<std::int64_t>(count, 1, _maxCount)));
}
