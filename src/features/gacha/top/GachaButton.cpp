#include "features/gacha/top/GachaButton.h"

#include "core/Format.h"
#include "features/gacha/top/GachaButtonStockView.h"
#include "master/gacha/GachaMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/extensions/ComponentExtensions.h"

#include <numeric>

REGISTER_COMPONENT(GachaButton);

void GachaButton::SetData(const GachaDrawMaster* draw, int drewLimitCount, int stepCount)
{
    ShowLimit(draw, drewLimitCount, stepCount);
    _buttonStockView->SetData(draw, /*isSelectAudition*/ false);
    const StockMaster* stock = _buttonStockView->Master();
    const bool isDiamond = StockMaster::IsDiamond(stock->Id);
    ComponentExtensions::SetActiveFromParent(_drawAmount, isDiamond);
    _drawImage->SetActive(!isDiamond);
    if (isDiamond) {
        _drawAmount->SetNumber(std::accumulate(draw->DrawAmounts.begin(), draw->DrawAmounts.end(), 0));
        return;
    }

    if (stock->ConsumeAmount > 0)
        _buttonStockView->SetTextStockAmount(
            Format(CommonTextType::CommonRange, draw->StockAmount, stock->ConsumeAmount));
    const std::string path = Format("ondemand/gacha/top/button/{0:00000}.png", stock->Id);
    ShowTexture(path, _drawImage);
}

void GachaButton::ShowLimit(const GachaDrawMaster* draw, int drewLimitCount, int stepCount)
{
    const bool isLimited = draw->DrawLimit > 0;
    ComponentExtensions::SetActiveFromParent(_drawLimit, isLimited);
    _special->SetActive(isLimited);
    _base->SetActive(!isLimited);
    if (!isLimited)
        return;
    if (draw->Gacha()->Type == GachaType::Audition)
        _drawLimit->SetText(GetText(CommonTextType::AuditionGachaNextDraw));
    else if (stepCount > 0)
        _drawLimit->SetText(Format(CommonTextType::Step, stepCount));
    else if (draw->IsResetLimitEveryday)
        _drawLimit->SetText(Format(CommonTextType::GachaDrawLimitEveryday, draw->DrawLimit));
    else
        _drawLimit->SetText(Format(CommonTextType::GachaDrawLimit, draw->DrawLimit - drewLimitCount));
}
