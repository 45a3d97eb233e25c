#pragma once

#include "engine/widgets/Toggle.h"
#include "framework/appbase/QZVPopupContentBase.h"

// The settings of the DJ simulator. A change of a volume can be heard at once.
class DJSimulatorOptionPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Wired<Toggle> _isShowCutinTopMost{this, "_isShowCutinTopMost"};
};
