#include "features/events/stock/EventStockSelectCell.h"

#include "engine/text/Label.h"
#include "framework/ui/OnPress.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(EventStockSelectCell);

void EventStockSelectCell::OnWake()
{
    OnPress(this, _button, [this] { OnSelect.Invoke(_multiplier); });
}

void EventStockSelectCell::Render(int price, int multiplier)
{
    _multiplier = multiplier;
    _useAmount->SetText(Format(CommonTextType::EventStockNum, price * multiplier));
    _multiplierText->SetNumber(multiplier);
}

void EventStockSelectCell::UpdateView(int chosenMultiplier)
{
    _onObject->SetActive(chosenMultiplier == _multiplier);
}
