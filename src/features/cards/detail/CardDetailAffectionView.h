#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Card.h"

class AffectionRewardCellView;
class UsingNumberGauge;

// A card's affection, and the rewards along its way.
class CardDetailAffectionView : public Component {
public:
    // Call it once.
    void SetData(const Shared::Objects::Card& card);

private:
    Wired<Label> _currentAffection{this, "_currentAffection"};
    Wired<UsingNumberGauge> _affectionGauge{this, "_affectionGauge"}; // Its parent comes and goes with it.
    Wired<AffectionRewardCellView> _rewardCellBase{this, "_rewardCellBase"};
};
