#pragma once

#include "shared/logic/ExchangeItemModel.h"

namespace Server {

class Call;

// Counts how often players have bought each offer of the exchange shops.
class ExchangeBook {
public:
    explicit ExchangeBook(Call& call) : _call(call) {}

    // Returns how often the caller has bought each offer since the offer's limit was last reset.
    ExchangeItemModel::Counts Counts() const;
    // Returns how many votes each candidate has. In a vote, the candidates are the offers of a shop, and each purchase
    // of an offer is a vote for it. Counts all votes of players since the vote began, and made-up votes of the
    // residents.
    ExchangeItemModel::Counts Votes() const;

    void Enter(const ExchangeItemMaster* offer, int count);

private:
    Call& _call;
};

} // namespace Server
