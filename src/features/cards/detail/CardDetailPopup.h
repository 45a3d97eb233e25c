#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/Card.h"

class CardDetailPopupView;

// Shows a card that need not be the player's, and leads to where it can be had.
class CardDetailPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has opened.
    Task<> ShowAsync(std::shared_ptr<Shared::Objects::Card> card);

private:
    Wired<CardDetailPopupView> _view{this, "_view"};
};
