#pragma once

#include "shared/objects/Level.h"

namespace Shared::Objects {
struct Card;
}

// How the caller, the units and the cards grow, and what they are given on the way.
namespace Server {

class Call;
class Ledger;

// Experience ends at what the last level needs.
Shared::Objects::Level WithMoreExp(Shared::Objects::Level level, int exp, const LevelToExp& levelToExp);

// Each new level brings stamina.
void AddUserExp(Call& call, int exp);

void AddUnitExp(int unitId, int exp);

// Grants the rewards of the card's track of affection, and those of the ranks that its character reaches by it.
void AddAffection(Ledger& ledger, Shared::Objects::Card& card, int affection);

} // namespace Server
