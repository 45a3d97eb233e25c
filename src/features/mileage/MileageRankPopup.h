#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/MissionTypes.h"

class MileageCommonView;

// Announces a mileage rank. Both ways to show it are done when it has opened.
class MileageRankPopup : public QZVPopupContentBase {
public:
    Task<> ShowCurrentMonthRankAsync(MileageRank rank);
    Task<> ShowNextMonthRankAsync(int point);

private:
    Task<> RenderAsync(MileageRank rank, bool isPeriod);

    Wired<Label> _message{this, "_message"};
    Wired<MileageCommonView> _commonView{this, "_commonView"};
    Wired<Label> _headerText{this, "_headerText"}; // its text takes the rank's name as {0}
    Wired<Button> _rewardConfirmButton{this, "_rewardConfirmButton"};
};
