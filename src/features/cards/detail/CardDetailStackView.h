#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/objects/Card.h"

class CardStackTrack;
class StockIcon;

// Shows how far a card has been stacked, with a button to stack it further.
class CardDetailStackView : public Component {
public:
    // Call this only once, because each call connects the button again.
    void SetData(const Shared::Objects::Card& card);

private:
    Wired<Node> _enableObject{this, "_enableObject"};
    Wired<Node> _disableObject{this, "_disableObject"};
    Wired<CardStackTrack> _track{this, "_track"};
    Wired<Label> _level{this, "_level"};
    Wired<StockIcon> _stockIcon{this, "_stockIcon"};
    Wired<Button> _button{this, "_button"};
};
