#pragma once

#include "ui/cards/CardIcon.h"
#include "ui/items/StockIcon.h"

// The icon of any reward: a card's own icon, or a StockIcon.
class RewardIcon : public Component {
public:
    // Takes all listeners from the stock icon's click. Done when the picture is in place.
    Task<> SetIconAsync(const Shared::Objects::Reward& reward, bool showPerfectCard = false, bool hideStockNum = false);

    // That of the icon which is shown now, so listen after each SetIconAsync.
    Event<>& OnClick();

private:
    Wired<StockIcon> _stockIcon{this, "_stockIcon"};
    Wired<CardIcon> _cardIcon{this, "_cardIcon"};
    bool _showsCard = false;
};
