#pragma once

#include "shared/logic/ExchangeItemModel.h"

namespace Server {

class Call;

// Counts how often players have bought each offer of the exchange shops.
class ExchangeBook {
public:
    explicit ExchangeBook(Call& call) : _call(call) {}

    // The caller's counts since the last reset of each offer's limit.
    ExchangeItemModel::Counts Counts() const;
    // How many votes each candidate has. In a vote, the candidates are the offers of a shop, and buying an offer is a
    // vote for it. Counts the votes of all players since the beginning, and those of the residents.
    ExchangeItemModel::Counts Votes() const;

    void Enter(const ExchangeItemMaster* offer, int count);

private:
    Call& _call;
};

} // namespace Server
