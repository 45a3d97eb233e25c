#include "features/cards/detail/CardDetailAffectionView.h"

#include "engine/layout/CloneShown.h"
#include "engine/layout/Layouts.h"
#include "features/cards/detail/AffectionRewardCellView.h"
#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "ui/gauges/UsingNumberGauge.h"

REGISTER_COMPONENT(CardDetailAffectionView);

void CardDetailAffectionView::SetData(const Shared::Objects::Card& card)
{
    using namespace CardAffectionRewardMasterExtensions;
    _currentAffection->SetNumber(card.Affection);

    const auto track = card.Master()->GetAffectionRewardMasters();
    const bool hasSteps = track.size() >= 2;
    _affectionGauge->GetNode()->Parent()->SetActive(hasSteps);
    if (hasSteps) {
        const int level = GetLevelFromAffection(track, card.Affection);
        const int from = GetAffectionFromLevel(track, level);
        _affectionGauge->SetData(card.Affection - from, GetAffectionFromLevel(track, level + 1) - from, false);
    }

    for (const CardAffectionRewardMaster* step : track) {
        const auto cell = CloneShown(_rewardCellBase);
        cell->SetData(card.Affection, step, step == track.back());
    }
}
