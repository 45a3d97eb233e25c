#pragma once

#include "server/testing/newcomer/NewcomersDay.h"
#include "shared/objects/Card.h"

class IParameterBonusMaster;

namespace Server {

// Trains the cards and puts them into decks.
class DeckBuilder {
public:
    static constexpr int StrongDeckId = 1;
    static constexpr int FriendsDeckId = 2;

    explicit DeckBuilder(NewcomersDay& day) : _day(day) {}

    // Returns the strongest card of each character, the strongest first. `bonus` strengthens some cards, as events and
    // towers do. It may be null.
    static std::vector<std::shared_ptr<Shared::Objects::Card>> CardsByStrength(const IParameterBonusMaster* bonus);

    // Spends the player's items on the strongest cards, one card after the other: on levels, skills, limit breaks and
    // stacking copies. Then gives all snacks to the character of the strongest card.
    void Train();
    // Fills two decks. StrongDeckId gets the strongest cards. In FriendsDeckId, cards whose stories are still locked
    // come first, because playing with a card unlocks its story.
    void Build();

private:
    using Items = OrderedMap<int, int>;

    void RaiseLevel(int cardId);
    void RaiseSkill(int cardId);
    bool BreakLimit(int cardId);
    void Stack(int cardId);
    void HandOutSnacks(int characterId);

    NewcomersDay& _day;
};

} // namespace Server
