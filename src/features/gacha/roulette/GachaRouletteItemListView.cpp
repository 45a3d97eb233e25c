#include "features/gacha/roulette/GachaRouletteItemListView.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/CloneShown.h"
#include "master/gacha/GachaTableMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/items/StockIcon.h"

REGISTER_COMPONENT(GachaRouletteItemView);
REGISTER_COMPONENT(GachaRouletteItemListView);

Ref<GachaRouletteItemView> GachaRouletteItemView::Clone(int stepCount)
{
    const auto copy = CloneShown(Ref(this));
    for (const auto& text : copy->_stepTexts)
        text->SetText(Format(CommonTextType::Step, stepCount));
    return copy;
}

void GachaRouletteItemView::Render(const GachaRouletteMaster* roulette, int totalSteps)
{
    _activeObject->SetActive(true);
    _icon->SetIconAsync(roulette, totalSteps).Forget();
}

Vector3 GachaRouletteItemView::ImagePosition() const
{
    return _icon->GetRect()->WorldPosition();
}

void GachaRouletteItemListView::Render(int totalSteps, const std::vector<const GachaRouletteMaster*>& roulettes)
{
    for (const auto& item : std::exchange(_items, {}))
        Destroy(item->GetNode());
    _nextItem = {};
    for (int index = 0; index < totalSteps - 1; ++index) {
        const auto& item = _items.emplace_back(_base->Clone(index + 1));
        if (index < std::ssize(roulettes))
            item->Render(roulettes[index], totalSteps);
        else if (!_nextItem)
            _nextItem = item;
    }
}
