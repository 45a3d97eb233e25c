#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class InformationListCell;

// All notices of the server, newest first.
class InformationListPopUp : public QZVPopupContentBase {
public:
    // Opens while the notices are fetched, and is done when they are listed. When that fails, it stays empty.
    Task<> ShowAsync() override;

private:
    Wired<InformationListCell> _cellTemplate{this, "_cellTemplate"};
    Wired<Node> _emptyMessage{this, "_emptyMessage"};
};
