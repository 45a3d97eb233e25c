#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

class MileageCommonView;
class MileageNextRankGauge;

// Shows the player's mileage: the rank of this month, the points collected so far, and the rank that these points will
// bring next month.
class MileageTopPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Task<> RenderAsync();

    Wired<Button> _mileageTips{this, "_mileageTips"};
    Wired<TextureImage> _sdChara{this, "_sdChara"};
    Wired<Label> _userName{this, "_userName"};
    Wired<Label> _point{this, "_point"};
    Wired<MileageCommonView> _thisMonth{this, "_thisMonth"};
    Wired<MileageCommonView> _nextMonth{this, "_nextMonth"};
    Wired<Button> _rewardConfirmButton{this, "_rewardConfirmButton"};
    Wired<MileageNextRankGauge> _gauge{this, "_gauge"};
};
