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

    // The strongest first, and nobody twice.
    static std::vector<std::shared_ptr<Shared::Objects::Card>> CardsByStrength(const IParameterBonusMaster* bonus);

    // Levels, skills, limit breaks and stacks, as far as the items go, for the strongest first; then snacks.
    void Train();
    // One deck has the strongest cards. On the stage of the other stand those whose stories are still closed.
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
