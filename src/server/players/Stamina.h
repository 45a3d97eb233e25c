#pragma once

#include "core/OrderedMap.h"
#include "shared/objects/Voltage.h"

struct VoltageRecoverMaster;

// The caller's stamina. The part of an hour that has passed towards the next point is kept through every change.
namespace Server {

class Call;
class Ledger;

// What such a change will make of it.
Shared::Objects::Voltage StaminaAfter(int difference);

// Refuses the call with ValueNotEnough when there is less.
void SpendStamina(Call& call, int amount);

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
