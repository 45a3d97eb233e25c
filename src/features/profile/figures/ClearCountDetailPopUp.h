#pragma once

#include "features/profile/figures/ClearCounts.h"
#include "framework/appbase/QZVPopupContentBase.h"

class ClearCountDetailCell;

// Shows how many charts a player has cleared, with a row for each clear rank.
class ClearCountDetailPopUp : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup has opened.
    Task<> ShowAsync(ClearInfoMap clearInfos, bool isClearCountDisable, bool isFullComboDisable);

private:
    Wired<ClearCountDetailCell> _cellBase{this, "_cellBase"};
};
