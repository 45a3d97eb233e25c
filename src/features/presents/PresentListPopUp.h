#pragma once

#include "engine/text/Label.h"
#include "features/presents/PresentListViewModel.h"
#include "framework/appbase/QZVPopupContentBase.h"

class PresentListView;
class Tab;

// The present box: what waits to be claimed, what was claimed lately, and what is on its way.
class PresentListPopUp : public QZVPopupContentBase {
public:
    // Done when it is open and filled.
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
