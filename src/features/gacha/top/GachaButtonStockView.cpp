#include "features/gacha/top/GachaButtonStockView.h"

#include "features/gacha/GachaDrawHelper.h"
#include "master/gacha/GachaMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(GachaButtonStockView);

void GachaButtonStockView::SetData(const GachaDrawMaster* draw, bool isSelectAudition)
{
    const auto [stock, amount] = GachaDrawHelper::GetStockConsumeData(draw, isSelectAudition);
    _master = stock;
    ShowTexture(stock->GetFramelessIconAsync(), _stockIcon);
    _objPaid->SetActive(stock->Id == StockMaster::PaidDiamondId);
    if (amount < 1)
        _stockAmount->SetText(GetText(CommonTextType::Free));
    else
        _stockAmount->SetAmount(amount);

    const bool isShort = stock->GetStockNumOnConsume() < amount;
    _stockAmount->SetColor(isShort ? *_shortageColor : _affordableColor);
    const bool isDiamond = StockMaster::IsDiamond(stock->Id);
    if (_shortageMessage)
        _shortageMessage->SetActive(isShort && !isDiamond);
}
