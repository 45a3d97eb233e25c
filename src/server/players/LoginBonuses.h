#pragma once

#include "shared/services/HomeRecords.h"

namespace Server {

class Call;
class Ledger;

// Call this at each visit to the home screen. At the caller's first visit of a game day, it stamps the next step of
// each running login bonus whose sheet is not locked, grants its rewards, and returns the sheets to be shown, by login
// bonus id. At later visits, it returns nothing, unless the caller has just bought a pass that opens a locked sheet.
OrderedMap<int, Shared::Objects::LoginBonus> StampLoginBonuses(Call& call, Ledger& ledger);

// Whether the login bonus is running and still has a step for the caller.
bool HasLoginBonusLeft(Call& call, int id);

// Returns the step that was stamped last, by login bonus id.
const OrderedMap<int, int>& LoginBonusProgress(Call& call);

} // namespace Server
