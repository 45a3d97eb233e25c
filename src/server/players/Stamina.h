#pragma once

#include "core/OrderedMap.h"

struct VoltageRecoverMaster;

namespace Shared::Objects {
struct Voltage;
}

// The caller's stamina. It fills by one point an hour. When the stamina changes, the part of the hour that has already
// passed is kept.
namespace Server {

class Call;
class Ledger;

// Returns what the caller's stamina would be after the change. It changes nothing yet.
Shared::Objects::Voltage StaminaAfter(int difference);

// Refuses the call with ValueNotEnough when the caller has less.
void SpendStamina(Call& call, int amount);

// Spends the amount, or what is left if that is less, and returns how much was spent.
int SpendStaminaUpTo(Call& call, int amount);

// For gifts. These cannot be refused, so what would go beyond VoltageMaxAllowCount is lost.
void GiveStamina(int amount);

// RecoverStaminaWithItems() and RecoverStaminaWithDiamonds() refuse the call with LimitExceed when the stamina would go
// beyond VoltageMaxAllowCount.
void RecoverStaminaWithItems(Ledger& ledger, const OrderedMap<int, int>& items);
// `agreedPrice` is the price that the player has seen and accepted. If another price is due now, because a new game day
// has begun since, the call is refused with TermsNotValid.
void RecoverStaminaWithDiamonds(Call& call, Ledger& ledger, int agreedPrice);

int DiamondRecoveriesToday(Call& call);
const VoltageRecoverMaster* NextDiamondRecovery(Call& call);

} // namespace Server
