#pragma once

#include "framework/popup/elements/BaseElement.h"

class ClubItemView;

// A club item as a part of a popup, with what its next level brings.
class ClubItemElement : public Orvel::Popup::BaseElement {
public:
    Ref<ClubItemView> View() const { return _view; }

private:
    Wired<ClubItemView> _view{this, "_view"};
};
