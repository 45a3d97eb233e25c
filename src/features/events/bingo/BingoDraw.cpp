#include "features/events/bingo/BingoDraw.h"

#include "shared/logic/EventBingo.h"

using Shared::Logic::EventBingo;

BingoDraw::BingoDraw(const Bytes& numbers, const Bytes& balls) : NumbersAfter(numbers)
{
    for (int cell = 0; cell < std::ssize(numbers); ++cell) {
        if (numbers[cell] != 0 && std::ranges::count(balls, numbers[cell]) > 0) {
            HitCells.push_back(cell);
            NumbersAfter[cell] = 0;
        }
    }

    const EventBingo::Lines before = EventBingo::CheckBingo(numbers);
    const EventBingo::Lines after = EventBingo::CheckBingo(NumbersAfter);
    std::ranges::set_difference(after.Bingo, before.Bingo, std::back_inserter(NewLines));
    for (const int line : after.Reach)
        for (const int cell : EventBingo::BingoIndexes()[line])
            if (NumbersAfter[cell] != 0)
                ReachCells.insert(cell);

    constexpr int ReachesWorthAWord = 4;
    constexpr int MostLinesInAWord = 3;
    const bool hasNewReach = !std::ranges::includes(before.Reach, after.Reach);
    ReachCount = static_cast<int>(after.Reach.size());
    CelebratesReach = ReachCount > 0 && (hasNewReach || !NewLines.empty());
    if (!NewLines.empty()) {
        Reaction = CharacterVoiceType::Bingo;
        ReactionNumber = std::min(static_cast<int>(NewLines.size()), MostLinesInAWord);
    } else if (hasNewReach || ReachCount >= ReachesWorthAWord) {
        Reaction = CharacterVoiceType::Reach;
        ReactionNumber = std::min(ReachCount, ReachesWorthAWord);
    }
}
