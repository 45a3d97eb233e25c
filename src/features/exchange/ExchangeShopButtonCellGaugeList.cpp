#include "features/exchange/ExchangeShopButtonCellGaugeList.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/Theme.h"
#include "master/items/ExchangeMaster.h"

#include <numeric>

REGISTER_COMPONENT(ExchangeShopButtonCellGaugeList);

void ExchangeShopButtonCellGaugeList::SetData(const ExchangeMaster* shop, const std::vector<int>& totals)
{
    Clear();
    const double sum = std::accumulate(totals.begin(), totals.end(), 0.0);
    if (sum <= 0)
        return;

    double counted = 0;
    for (std::size_t index = 0; index < totals.size(); ++index) {
        const float left = static_cast<float>(counted / sum);
        counted += totals[index];
        const std::string code = index < shop->GaugeColorCodes.size() ? shop->GaugeColorCodes[index] : "";
        const Ref<Shape> segment = GetCell();
        segment->GetRect()->SetAnchors({left, 0}, {static_cast<float>(counted / sum), 1});
        segment->SetColor(ParseColor(code).value_or(Theme::ColorOf("disabled")));
        segment->SetActive(true);
    }
}
