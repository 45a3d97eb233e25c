#pragma once

#include "engine/text/Label.h"
#include "features/presents/PresentListViewModel.h"
#include "framework/appbase/QZVPopupContentBase.h"

class PresentListView;
class Tab;

// The present box. It has three tabs: presents that can be claimed, presents that were claimed lately, and those that
// will be delivered later.
class PresentListPopUp : public QZVPopupContentBase {
public:
    // Completes when the popup is open and its list is filled.
    Task<> ShowAsync() override;

    PresentListViewModel::Type FirstTab = PresentListViewModel::Type::Presents;

private:
    void ListenForClaims();

    Wired<PresentListView> _view{this, "_view"};
    Wired<Button> _receiveAllButton{this, "_receiveAllButton"};
    Wired<Tab> _tab{this, "_tab"};
    Wired<Label> _noPresentMessage{this, "_noPresentMessage"};
    std::shared_ptr<PresentListViewModel> _model;
};
