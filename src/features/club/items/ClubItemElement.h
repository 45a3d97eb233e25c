#pragma once

#include "framework/popup/elements/BaseElement.h"

class ClubItemView;

// Shows a club item in a popup, and what the item's next level brings.
class ClubItemElement : public Orvel::Popup::BaseElement {
public:
    Ref<ClubItemView> View() const { return _view; }

private:
    Wired<ClubItemView> _view{this, "_view"};
};
