#include "features/mileage/MileageNextRankGauge.h"

#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "engine/tasks/Waits.h"
#include "features/mileage/MileageRankIcon.h"
#include "master/missions/MileageMaster.h"
#include "ui/gauges/Gauge.h"

REGISTER_COMPONENT(MileageNextRankGauge);

void MileageNextRankGauge::SetData(int point)
{
    // Platinum is the highest rank that this version of the game knows. The tables may contain higher ranks, or may
    // even lack Platinum.
    const MileageMaster* next = MileageMaster::FirstOrDefault([point](const MileageMaster* rank) {
        return rank->NeedMilePoint > point && rank->Rank <= MileageRank::Platinum;
    });
    _rankGauge->SetActive(next != nullptr);
    _rankMax->SetActive(!next);
    if (!next)
        return;

    const MileageMaster* current = MileageMaster::Get(point);
    _nextRank->SetRank(next->Rank);
    _gauge->SetFillAmount(static_cast<float>(point - current->NeedMilePoint)
                          / static_cast<float>(next->NeedMilePoint - current->NeedMilePoint));
    _remainNextPoint->SetNumber(next->NeedMilePoint - point);
}

void MileageNextRankGauge::PlayGaugeAnimation(int before, int after)
{
    _increaseAmountText->SetText(fmt::format("+{}", after - before));
    CountUpAsync(before, after).Forget();
}

Task<> MileageNextRankGauge::CountUpAsync(int before, int after)
{
    co_await Delay(0.5f);
    _increaseAmountText->SetActive(true);
    _pointIncreaseAnimation->Play();
    co_await Animate(this, Animated::From(before, [this](int point) { SetData(point); }), after, 1);
}
