#pragma once

#include "shared/services/HomeRecords.h"

namespace Server {

class Call;
class Ledger;

// At the caller's first visit of a game day: stamps each running login bonus, grants its rewards, and returns the
// sheets to be shown, by id. At later visits there are none, unless a pass that was bought meanwhile opens one.
OrderedMap<int, Shared::Objects::LoginBonus> StampLoginBonuses(Call& call, Ledger& ledger);

// Whether a sheet still has a step for the caller.
bool HasLoginBonusLeft(Call& call, int id);

// By id: the step that was stamped last.
const OrderedMap<int, int>& LoginBonusProgress(Call& call);

} // namespace Server
