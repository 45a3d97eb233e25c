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

// The game's manual, filled from the help tables. It can also be opened before the login.
class HelpPopup : public FullScreenPopupContentBase {
public:
    // The task ends once the popup is filled. It may still be fading in.
    Task<> ShowAsync();

private:
    using FullScreenPopupContentBase::ShowAsync;

    Wired<CategoryCarousel> _carousel{this, "_carousel"};
    Wired<HelpListManager> _helpList{this, "_helpList"};
    // Shown in place of the entries when there are none.
    Wired<Node> _contactObject{this, "_contactObject"};
    Wired<Button> _contactButton{this, "_contactButton"};
    Wired<Button> _recoveryRequestButton{this, "_recoveryRequestButton"};
};
