#include "server/missions/Deed.h"

#include "shared/Player.h"

namespace Server {

bool Deed::Fits(int conditionId, const std::vector<int>& conditionValues) const
{
    const int anyDifficulty = std::to_underlying(Kind);
    if (conditionId != anyDifficulty
        && conditionId != anyDifficulty + Difficulty * GoalConditionExtensions::DifficultyStep)
        return false;
    if (conditionValues.size() < 2)
        return true;
    // The best poker hand has the lowest number. A hand that is better than the required one counts too.
    return Kind == Condition::PokerHands ? Subject <= conditionValues[1] : Subject == conditionValues[1];
}

int Deed::Advance(int value, int target) const
{
    const bool isTotal = Kind == Condition::UserLevel || Kind == Condition::CardsOwned;
    const std::int64_t reached = std::int64_t{Amount} + (isTotal ? 0 : value);
    return static_cast<int>(std::max<std::int64_t>(value, std::min<std::int64_t>(reached, target)));
}

std::vector<Deed> Deed::PresentTotals()
{
    return {{Condition::UserLevel, Player::Data->Profile->Level.Value},
            {Condition::CardsOwned, static_cast<int>(Player::Data->Inventory.Cards.size())}};
}

} // namespace Server
