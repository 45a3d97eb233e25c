#pragma once

#include "framework/popup/elements/BaseElement.h"

class ClubItemView;

// A part of a popup that shows a club item, and what its next level brings.
class ClubItemElement : public Orvel::Popup::BaseElement {
public:
    Ref<ClubItemView> View() const { return _view; }

private:
    Wired<ClubItemView> _view{this, "_view"};
};
