#pragma once

// Popups that celebrate a new rank. The task of each ShowAsync() ends when the player has closed the popup.

#include "ui/popup/RankupPopupBase.h"

class UnitLogo;
class ExpDiffModel;

// Celebrates the player's new rank, and tells how much stamina it has brought.
class PlayerRankupPopup : public RankupPopupBase {
public:
    Task<> ShowAsync(const ExpDiffModel& model);

private:
    using RankupPopupBase::ShowAsync;

    Wired<Label> _description{this, "_description"};
};

class UnitRankupPopup : public RankupPopupBase {
public:
    Task<> ShowAsync(int unitId, int beforeRank, int afterRank);

private:
    using RankupPopupBase::ShowAsync;

    Wired<UnitLogo> _unitLogo{this, "_unitLogo"};
};
