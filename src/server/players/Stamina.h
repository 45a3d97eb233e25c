#pragma once

#include "core/OrderedMap.h"

struct VoltageRecoverMaster;

namespace Shared::Objects {
struct Voltage;
}

// The caller's stamina. The part of an hour that has passed towards the next point is kept through every change.
namespace Server {

class Call;
class Ledger;

// The caller's, once it has changed by so much. Nothing changes yet.
Shared::Objects::Voltage StaminaAfter(int difference);

// Refuses the call with ValueNotEnough when there is less.
void SpendStamina(Call& call, int amount);

// Spends that, or as much as is left, and returns how much it was.
int SpendStaminaUpTo(Call& call, int amount);

// For gifts, which cannot be refused: what would go beyond VoltageMaxAllowCount is left out.
void GiveStamina(int amount);

// Both refuse the call with LimitExceed when the stamina would go beyond VoltageMaxAllowCount.
void RecoverStaminaWithItems(Ledger& ledger, const OrderedMap<int, int>& items);
// The price that the player has agreed to is not taken on trust. When it is not the one that is due, the day has
// changed since it was shown, and the call is refused with TermsNotValid.
void RecoverStaminaWithDiamonds(Call& call, Ledger& ledger, int agreedPrice);

int DiamondRecoveriesToday(Call& call);
const VoltageRecoverMaster* NextDiamondRecovery(Call& call);

} // namespace Server
