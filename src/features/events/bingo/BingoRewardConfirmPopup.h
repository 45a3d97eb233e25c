#pragma once

#include "engine/streams/Property.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "master/events/BingoMasters.h"
#include "shared/services/EventData.h"

class BingoRewardList;
class BingoRewardPhaseSelector;
class Tab;

// Lists the rewards that the player can win with this card and the following ones, and how many of each are left.
class BingoRewardConfirmPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync(Shared::Services::BingoModel model);

private:
    // The index of the selected phase, and the selected tab.
    using Selection = std::pair<int, BingoRewardCategory>;

    using QZVPopupContentBase::ShowAsync;

    Wired<Label> _cardNumber{this, "_cardNumber"};
    Wired<BingoRewardPhaseSelector> _phaseSelector{this, "_phaseSelector"};
    Wired<Tab> _categoryTab{this, "_categoryTab"};
    Wired<BingoRewardList> _rewardList{this, "_rewardList"};
    Property<Selection> _selection;
};
