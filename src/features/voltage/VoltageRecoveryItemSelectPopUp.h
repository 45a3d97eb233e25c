#pragma once

#include "core/OrderedMap.h"
#include "engine/text/Label.h"
#include "engine/widgets/ScrollView.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class RecoveryItemCell;

// Lets the player choose items with which to recover stamina. The popup only asks; it does not use the items.
class VoltageRecoveryItemSelectPopUp : public QZVPopupContentBase {
public:
    // Shows the popup. After it has closed, returns how many of each item to use, by stock id. Empty when the player
    // has declined.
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
