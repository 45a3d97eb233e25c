#pragma once

#include "ui/cards/CardIcon.h"
#include "ui/items/StockIcon.h"

// The icon of any reward: a CardIcon for a card, otherwise a StockIcon.
class RewardIcon : public Component {
public:
    // The task ends when the picture is shown. This function removes all handlers from the click event of the stock
    // icon.
    Task<> SetIconAsync(const Shared::Objects::Reward& reward, bool showPerfectCard = false, bool hideStockNum = false);

    // The click event of the icon for the current reward. Another reward may have another icon, so add the handler
    // again after each SetIconAsync().
    Event<>& OnClick();

private:
    Wired<StockIcon> _stockIcon{this, "_stockIcon"};
    Wired<CardIcon> _cardIcon{this, "_cardIcon"};
    bool _showsCard = false;
};
