#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/ClearInfo.h"

class LiveResultMultiScoreCell;
class MultiConnectionHolderModule;
struct LiveResultData;

// Compares how the members of a room have played, side by side.
class LiveResultMultiScorePopup : public QZVPopupContentBase {
public:
    // The task ends when the popup has opened. When the room has not sent all data of a member, the missing numbers are
    // shown as 0.
    Task<> ShowAsync(Ref<MultiConnectionHolderModule> holder, std::shared_ptr<LiveResultData> data, ScoreViewType type);

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<LiveResultMultiScoreCell[]> _cells{this, "_cells"};
};
