#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Card.h"

class AffectionRewardCellView;
class UsingNumberGauge;

class CardDetailAffectionView : public Component {
public:
    // Call this only once, because each call adds all reward cells again.
    void SetData(const Shared::Objects::Card& card);

private:
    Wired<Label> _currentAffection{this, "_currentAffection"};
    // The parent node of this gauge is hidden when the card has fewer than two rewards.
    Wired<UsingNumberGauge> _affectionGauge{this, "_affectionGauge"};
    Wired<AffectionRewardCellView> _rewardCellBase{this, "_rewardCellBase"};
};
