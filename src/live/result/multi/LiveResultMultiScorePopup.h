#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/ClearInfo.h"

class LiveResultMultiScoreCell;
class MultiConnectionHolderModule;
struct LiveResultData;

// How each member of a room has played, side by side.
class LiveResultMultiScorePopup : public QZVPopupContentBase {
public:
    // Done when it has opened. A member of whom the room has told too little is shown with what is known.
    Task<> ShowAsync(Ref<MultiConnectionHolderModule> holder, std::shared_ptr<LiveResultData> data, ScoreViewType type);

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<LiveResultMultiScoreCell[]> _cells{this, "_cells"};
};
