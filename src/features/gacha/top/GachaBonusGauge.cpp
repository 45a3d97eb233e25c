#include "features/gacha/top/GachaBonusGauge.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"
#include "master/gacha/GachaMaster.h"
#include "ui/gauges/Gauge.h"

REGISTER_COMPONENT(GachaBonusGauge);

void GachaBonusGauge::Render(int maxValue, int current)
{
    SetActive(maxValue > 0);
    if (maxValue <= 0)
        return;
    _gauge->SetFillAmount(Clamp(static_cast<float>(current) / static_cast<float>(maxValue), 0.f, 1.f));
    _bonusMaxValueText->SetNumber(maxValue);
    _currentValueText->SetNumber(current);
}

void GachaBonusGauge::RenderBalloons(const GachaMaster* gacha)
{
    const GachaBonusMaster* main = gacha->MainBonus();
    const GachaBonusMaster* sub = gacha->SubBonus();
    _BonusBalloon->SetActive(!main->Text.empty());
    _bonusBalloonText->SetText(main->Text);
    _subBonusBalloon->SetActive(!sub->Text.empty());
    _subBonusBalloonText->SetText(sub->Text);
    if (main->MaxValue == 0 || sub->MaxValue == 0)
        return;
    const float place = static_cast<float>(sub->MaxValue) / static_cast<float>(main->MaxValue);
    _subBonusBalloon->SetAnchors({place, 0.5f}, {place, 0.5f});
    _subBonusValueText->SetNumber(sub->MaxValue);
}
