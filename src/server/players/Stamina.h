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

// Returns the stamina that the caller would have after a change by `difference`. Changes nothing.
Shared::Objects::Voltage StaminaAfter(int difference);

// Refuses the call with ValueNotEnough if the caller has less stamina than `amount`.
void SpendStamina(Call& call, int amount);

// Spends `amount`, or all of the caller's stamina if that is less. Returns how much was spent.
int SpendStaminaUpTo(Call& call, int amount);

// Gives the caller stamina for a new level, or gives it back after a cancelled live. What would go beyond
// VoltageMaxAllowCount is lost.
void GiveStamina(int amount);

// RecoverStaminaWithItems() and RecoverStaminaWithDiamonds() refuse the call with LimitExceed when the stamina would go
// beyond VoltageMaxAllowCount.
void RecoverStaminaWithItems(Ledger& ledger, const OrderedMap<int, int>& items);
// `agreedPrice` is the price that the player has seen and accepted. If another price is due now, for example because a
// new game day has begun since, the call is refused with TermsNotValid.
void RecoverStaminaWithDiamonds(Call& call, Ledger& ledger, int agreedPrice);

int DiamondRecoveriesToday(Call& call);
const VoltageRecoverMaster* NextDiamondRecovery(Call& call);

} // namespace Server
