#include "ui/items/StockListElement.h"

#include "engine/layout/CloneShown.h"
#include "ui/items/StockIcon.h"

REGISTER_COMPONENT(StockListElement, Orvel::Popup::BaseElement);

Task<> StockListElement::SetStocks(std::vector<std::pair<int, int>> stocks)
{
    for (const auto& [id, amount] : stocks) {
        const Ref<StockIcon> icon = CloneShown(_stockIconBase);
        co_await icon->SetIconAsync(id);
        icon->SetNumText(amount);
    }
}
