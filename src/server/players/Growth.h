#pragma once

#include "shared/objects/Level.h"

namespace Shared::Objects {
struct Card;
struct Deck;
} // namespace Shared::Objects

// How the caller, the units and the cards grow, and what they are given on the way.
namespace Server {

class Call;
class Ledger;

// Refuses the call unless the caller has it.
std::shared_ptr<Shared::Objects::Card> OwnCard(int cardId);
Shared::Objects::Deck& OwnDeck(int deckId);
// One to play with, so with all main cards.
const Shared::Objects::Deck& OwnFilledDeck(int deckId);

// Experience ends at what the last level needs.
Shared::Objects::Level WithMoreExp(Shared::Objects::Level level, int exp, const LevelToExp& levelToExp);

// Each new level brings stamina.
void AddUserExp(Call& call, int exp);

void AddUnitExp(int unitId, int exp);

// For the ranks that the character has reached since having had that one.
void GrantRankRewards(Call& call, Ledger& ledger, int characterId, int rankBefore);

// Grants the rewards of the card's track of affection, and those of the ranks that its character reaches by it.
void AddAffection(Call& call, Ledger& ledger, Shared::Objects::Card& card, int affection);

} // namespace Server
