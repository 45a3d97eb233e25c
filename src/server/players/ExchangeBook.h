#pragma once

#include "shared/logic/ExchangeItemModel.h"

namespace Server {

class Call;

// How often the offers of the exchange shops have been taken.
class ExchangeBook {
public:
    explicit ExchangeBook(Call& call) : _call(call) {}

    // The caller's, since each offer's last reset.
    ExchangeItemModel::Counts Counts() const;
    // Everybody's and of all time, for the candidates of votes. The residents vote too.
    ExchangeItemModel::Counts Votes() const;

    void Enter(const ExchangeItemMaster* offer, int count);

private:
    Call& _call;
};

} // namespace Server
