#include "ui/items/StockListElement.h"

#include "engine/layout/Clone.h"
#include "ui/items/StockIcon.h"

REGISTER_COMPONENT(StockListElement, Orvel::Popup::BaseElement);

Task<> StockListElement::SetStocks(std::vector<std::pair<int, int>> stocks)
{
    for (const auto& [id, amount] : stocks) {
        const Ref<StockIcon> icon = Clone(_stockIconBase);
        co_await icon->SetIconAsync(id);
        icon->SetNumText(amount);
    }
    Destroy(_stockIconBase->GetNode());
}
