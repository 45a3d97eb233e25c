#pragma once

#include "ui/cards/CardIcon.h"
#include "ui/items/StockIcon.h"

// The icon of any reward: a CardIcon for a card, otherwise a StockIcon.
class RewardIcon : public Component {
public:
    // Removes all handlers from the stock icon's click event. The task is done when the picture is shown.
    Task<> SetIconAsync(const Shared::Objects::Reward& reward, bool showPerfectCard = false, bool hideStockNum = false);

    // The click event of the icon that is shown now. This changes with the reward, so add your handler after each
    // SetIconAsync.
    Event<>& OnClick();

private:
    Wired<StockIcon> _stockIcon{this, "_stockIcon"};
    Wired<CardIcon> _cardIcon{this, "_cardIcon"};
    bool _showsCard = false;
};
