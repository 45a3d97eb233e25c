#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/MissionTypes.h"

class MileageCommonView;

// The login rewards of all mileage ranks, the highest first.
class MileageRewardConfirmPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync(MileageRank emphasisRank);

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<MileageCommonView> _viewBase{this, "_viewBase"}; // copied for each rank; its first child is the highlight
};
