#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/MissionTypes.h"

class MileageCommonView;

// Tells the player their mileage rank. Both functions complete when the popup has opened.
class MileageRankPopup : public QZVPopupContentBase {
public:
    Task<> ShowCurrentMonthRankAsync(MileageRank rank);
    Task<> ShowNextMonthRankAsync(int point);

private:
    Task<> RenderAsync(MileageRank rank, bool isPeriod);

    Wired<Label> _message{this, "_message"};
    Wired<MileageCommonView> _commonView{this, "_commonView"};
    Wired<Label> _headerText{this, "_headerText"}; // in its text, {0} stands for the name of the rank
    Wired<Button> _rewardConfirmButton{this, "_rewardConfirmButton"};
};
