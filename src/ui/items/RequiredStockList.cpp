#include "ui/items/RequiredStockList.h"

REGISTER_COMPONENT(RequiredStockList);
REGISTER_COMPONENT(RequiredStockListElement, Orvel::Popup::BaseElement);

Ref<RequiredStockCell> RequiredStockList::Add()
{
    const Ref<RequiredStockCell> cell = GetCell();
    cell->SetActive(true);
    cell->SetEmpty();
    return cell;
}

Ref<RequiredStockCell> RequiredStockList::Add(int stockId, int requiredAmount, RewardCategory category)
{
    const Ref<RequiredStockCell> cell = Add();
    cell->SetData(stockId, requiredAmount, category);
    return cell;
}
