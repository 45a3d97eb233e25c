#pragma once

#include "engine/widgets/Toggle.h"
#include "framework/appbase/QZVPopupContentBase.h"

// The settings of a play of the DJ simulator. The volumes change at once.
class DJSimulatorOptionPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Wired<Toggle> _isShowCutinTopMost{this, "_isShowCutinTopMost"};
};
