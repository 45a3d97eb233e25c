#pragma once

#include "framework/popup/FullScreenPopupContentBase.h"
#include "master/system/HelpMaster.h"
#include "ui/lists/CommonExpandableListCell.h"
#include "ui/lists/ExpandableVerticalListManager.h"

class CategoryCarousel;

namespace Engine {
class Button;
}

class HelpListCell : public CommonExpandableListCell<const HelpMaster*> {};
class HelpListManager : public ExpandableVerticalListManager<HelpListCell, const HelpMaster*> {};

// The manual, from the help tables. It needs no login.
class HelpPopup : public FullScreenPopupContentBase {
public:
    // Done when it is filled and has begun to open.
    Task<> ShowAsync();

private:
    using FullScreenPopupContentBase::ShowAsync;

    Wired<CategoryCarousel> _carousel{this, "_carousel"};
    Wired<HelpListManager> _helpList{this, "_helpList"};
    // Stands in for the entries while there are none.
    Wired<Node> _contactObject{this, "_contactObject"};
    Wired<Button> _contactButton{this, "_contactButton"};
    Wired<Button> _recoveryRequestButton{this, "_recoveryRequestButton"};
};
