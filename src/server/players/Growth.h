#pragma once

#include "shared/objects/Level.h"

namespace Shared::Objects {
struct Card;
struct Deck;
} // namespace Shared::Objects

// How the levels of the caller, the units and the cards rise, and which rewards that brings.
namespace Server {

class Call;
class Ledger;

// OwnCard() and OwnDeck() refuse the call when the caller has no such card or deck.
std::shared_ptr<Shared::Objects::Card> OwnCard(int cardId);
Shared::Objects::Deck& OwnDeck(int deckId);
// Returns a deck that can be played with. Refuses the call when one of its main cards is missing.
const Shared::Objects::Deck& OwnFilledDeck(int deckId);

// Returns the level after adding the experience. Experience beyond the last level is dropped.
Shared::Objects::Level WithMoreExp(Shared::Objects::Level level, int exp, const LevelToExp& levelToExp);

// Adds experience to the caller's level. Each new level brings stamina.
void AddUserExp(Call& call, int exp);

void AddUnitExp(int unitId, int exp);

// Grants the rewards of the ranks that the character has reached since `rankBefore`, except those that were already
// paid.
void GrantRankRewards(Call& call, Ledger& ledger, int characterId, int rankBefore);

// Adds `affection` to the card. If this completes an affection step of the card, or raises its character to a new rank,
// also grants the rewards for that.
void AddAffection(Call& call, Ledger& ledger, Shared::Objects::Card& card, int affection);

} // namespace Server
