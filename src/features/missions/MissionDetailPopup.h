#pragma once

#include "features/missions/IMissionDetailExtensions.h"
#include "framework/appbase/QZVPopupContentBase.h"

class RewardIcon;
class UsingNumberGauge;

// Shows one mission or achievement with all details, and a button that leads to where it can be done.
class MissionDetailPopup : public QZVPopupContentBase {
public:
    // Completes when the popup has opened.
    Task<> ShowAsync(IMissionDetail detail, int currentValue, MissionData data);

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<Label> _description{this, "_description"};
    Wired<UsingNumberGauge> _gauge{this, "_gauge"};
    Wired<Label> _openPeriod{this, "_openPeriod"};
    Wired<RewardIcon> _rewardIcon{this, "_rewardIcon"};
    Wired<Label> _rewardName{this, "_rewardName"};
};
