#include "features/exchange/ExchangeShopButtonView.h"

#include "features/exchange/ExchangeShopButtonCellGaugeList.h"
#include "master/items/ExchangeMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTexts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/helpers/StringExtensions.h"
#include "ui/ColorPreset.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/items/StockItemOneLineView.h"

REGISTER_COMPONENT(ExchangeShopButtonCell);
REGISTER_COMPONENT(ExchangeShopButtonView);

void ExchangeShopButtonCell::UpdateData(const ExchangeShopEntry& entry)
{
    constexpr std::size_t MostStocksWithAmounts = 2;

    const ExchangeMaster* shop = entry.Master;
    _nameText->SetText(shop->Name);
    ShowTexture(shop->GetBannerImageAsync(), _bannerImage, LoadingLook::Transparent);
    const std::vector<int> stockIds = shop->GetRequiredStocks();
    _requiredStockView->Render(stockIds, stockIds.size() <= MostStocksWithAmounts);

    const Date end = shop->EndDate();
    _deadlineDate->GetNode()->Parent()->SetActive(DateTimeHelper::NeedsRemainString(end));
    _deadlineDate->SetText(Format(CommonTextType::ExchangeDeadline,
                                  Orvel::Extensions::SetColor(DateTexts::Short(end), ColorPreset::ParameterUp)));

    _paramGaugeList->SetActive(shop->IsPollingPlace && shop->ShowPollingGauge);
    _paramGaugeList->SetData(shop, entry.Counts);
}
