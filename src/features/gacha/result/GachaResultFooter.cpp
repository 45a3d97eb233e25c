#include "features/gacha/result/GachaResultFooter.h"

#include "app/tutorial/TutorialManager.h"
#include "features/gacha/GachaDrawData.h"
#include "features/gacha/detail/GachaDetailPopup.h"
#include "features/gacha/top/GachaBonusGauge.h"
#include "features/gacha/top/GachaButtonStockView.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "master/gacha/GachaMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(GachaResultFooterBaseView);
REGISTER_COMPONENT(GachaResultOneMoreButtonView);
REGISTER_COMPONENT(GachaResultFooterNormalView, GachaResultFooterBaseView);
REGISTER_COMPONENT(GachaResultFooterAuditionView, GachaResultFooterBaseView);

bool GachaResultFooterBaseView::CanDrawNext(int limitCount, int drawLimit)
{
    return (limitCount == 0 || limitCount < drawLimit) && !TutorialManager::IsMainTutorial();
}

void GachaResultFooterBaseView::Initialize(const GachaDrawData& draw)
{
    _gachaDetailButton->SetActive(CanDrawNext(draw.Response.LimitCount, draw.Master->DrawLimit));
    OnPress(this, _gachaDetailButton,
            [gacha = draw.Master->Gacha()] { return OpenPopupAsync<GachaDetailPopup>(gacha); });
}

void GachaResultOneMoreButtonView::Render(const GachaDrawMaster* draw)
{
    const StockMaster* stock = draw->Stock();
    ShowTexture(stock->GetFramelessIconAsync(), _consumeItemIcon);
    if (stock->ConsumeAmount < 1)
        _consumeAmountText->SetAmount(draw->StockAmount);
    else
        _consumeAmountText->SetText(Format(CommonTextType::CommonRange, draw->StockAmount, stock->ConsumeAmount));
}

void GachaResultFooterNormalView::Initialize(const GachaDrawData& draw)
{
    GachaResultFooterBaseView::Initialize(draw);
    const GachaMaster* gacha = draw.Master->Gacha();
    _oneMoreButton->SetActive(CanDrawNext(draw.Response.LimitCount, draw.Master->DrawLimit));
    _oneMoreButton->Render(draw.Master);
    _gachaGauges->SetActive(gacha->MainBonus()->MaxValue > 0 || gacha->SelectBonusMaxValue > 0);
    _bonusGauge->Render(gacha->MainBonus()->MaxValue, draw.Response.BonusCount);
    _bonusGauge->RenderBalloons(gacha);
    ShowSelectBonus(draw);
}

void GachaResultFooterNormalView::ShowSelectBonus(const GachaDrawData& draw)
{
    _selectableCardBonusGauge->Render(draw.Master->Gacha()->SelectBonusMaxValue, draw.SelectBonusCount());
}

void GachaResultFooterAuditionView::Initialize(const GachaDrawData& draw)
{
    GachaResultFooterBaseView::Initialize(draw);
    const int count = static_cast<int>(draw.Response.AuditionCards.size());
    const int limit = draw.Master->DrawLimit;
    const bool canDraw = CanDrawNext(count, limit);
    _okButtonStockView->SetData(draw.Master, /*isSelectAudition*/ !canDraw);
    _textNotice->SetText(GetText(canDraw ? CommonTextType::AuditionGachaLetsRecruitCandidates
                                         : CommonTextType::AuditionGachaLetsDecideResult));
    _textOkButton->SetText(canDraw ? GetText(CommonTextType::AuditionGachaNextDraw)
                                         + Format(CommonTextType::AuditionGachaNextDrawCount, count + 1, limit)
                                   : GetText(CommonTextType::AuditionGachaSelect));
}
