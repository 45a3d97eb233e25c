#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/Card.h"

class CardDetailPopupView;

// Shows any card, even one that the player does not have. A button tells where to get it.
class CardDetailPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // The task ends when the popup has opened.
    Task<> ShowAsync(std::shared_ptr<Shared::Objects::Card> card);

private:
    Wired<CardDetailPopupView> _view{this, "_view"};
};
