#pragma once

#include "features/profile/figures/ClearCounts.h"
#include "framework/appbase/QZVPopupContentBase.h"

class ClearCountDetailCell;

// How many charts stand at each clear rank.
class ClearCountDetailPopUp : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has opened.
    Task<> ShowAsync(ClearInfoMap clearInfos, bool isClearCountDisable, bool isFullComboDisable);

private:
    Wired<ClearCountDetailCell> _cellBase{this, "_cellBase"};
};
