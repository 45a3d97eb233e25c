#pragma once

#include "core/OrderedMap.h"
#include "engine/text/Label.h"
#include "engine/widgets/ScrollView.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class RecoveryItemCell;

// Lets the player choose the items with which to recover stamina. It spends nothing itself.
class VoltageRecoveryItemSelectPopUp : public QZVPopupContentBase {
public:
    // Shows it, and gives the counts by stock id once it has closed; none when the player has backed out.
    Task<OrderedMap<int, int>> ChooseAsync();

private:
    Task<> OpenAsync();
    void ShowResult();
    Task<> DecideAsync();

    Wired<ScrollView> _list{this, "_list"};
    Wired<RecoveryItemCell> _cellTemplate{this, "_cellTemplate"};
    Wired<Label> _initialValueText{this, "_initialValueText"};
    Wired<Label> _recoveryValueText{this, "_recoveryValueText"};
    Wired<Label> _mostValueText{this, "_mostValueText"};
    std::vector<Ref<RecoveryItemCell>> _cells;
    Ref<Button> _decideButton;
    int _initialValue = 0;
    PopupAnswer<OrderedMap<int, int>> _answer{this};
};
