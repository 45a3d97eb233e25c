#include "features/gacha/top/GachaTopSlidingWindow.h"

#include "assets/sound/SoundExtensions.h"
#include "features/gacha/roulette/GachaTopRouletteView.h"
#include "features/gacha/top/GachaBonusGauge.h"
#include "master/gacha/GachaMaster.h"
#include "shared/helpers/Collections.h"
#include "shared/services/GachaRecords.h"

using Orvel::Extensions::GetOrDefault;

REGISTER_COMPONENT(GachaTopSlidingWindow, SlidingWindow);

void GachaTopSlidingWindow::OnStart()
{
    SoundExtensions::AddSE(OnPushOpenButton()).Add(this, [this] { Toggle(); });
}

void GachaTopSlidingWindow::UpdateData(const GachaMaster* gacha, const Shared::Services::GachaStatus& status)
{
    const int mainMaximum = gacha->MainBonus()->MaxValue;
    const bool hasGauges = mainMaximum > 0 || gacha->SelectBonusMaxValue > 0;
    _gachaGauges->SetActive(hasGauges);
    _bonusGauge->Render(mainMaximum, GetOrDefault(status.BonusCounts, gacha->Id));
    _bonusGauge->RenderBalloons(gacha);
    _selectableCardBonusGauge->Render(gacha->SelectBonusMaxValue, GetOrDefault(status.SelectBonusCounts, gacha->Id));
    _rouletteView->Render(gacha->GetDraws(), GetOrDefault(status.RouletteIds, gacha->Id));

    const bool hasContent = hasGauges || _rouletteView->GetNode()->IsActive();
    SetActive(hasContent);
    if (hasContent)
        Open();
}
