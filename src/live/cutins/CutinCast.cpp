#include "live/cutins/CutinCast.h"

#include <numeric>

namespace {

// Returns whether the talk suits the characters of the chosen cards. Swaps the first two cards when the talk needs them
// the other way round.
bool FitTo(const LiveCutinMaster& talk, CutinCast& cast, const std::vector<int>& characterIds)
{
    const int slot = cast.FirstSlot();
    const auto suits = [&](int talkSlot, int appearance) {
        return talk.Item(talkSlot) == 0 || talk.Item(talkSlot) == characterIds[cast.Positions[appearance]];
    };
    if (slot == 0 ? !suits(2, 2) : talk.Item(0) != 0)
        return false;
    if (suits(slot, 1) && talk.Item(slot + 1) == characterIds[cast.Positions[0]]) {
        std::swap(cast.Positions[0], cast.Positions[1]);
        return true;
    }
    return suits(slot, 0) && suits(slot + 1, 1);
}

int DrawPriority(const std::array<int, 4>& weights, Random& random)
{
    int lot = random.Int(0, std::accumulate(weights.begin(), weights.end(), 0));
    int priority = 0;
    while ((lot -= weights[priority]) >= 0)
        ++priority;
    return priority;
}

} // namespace

std::optional<CutinCast> CutinCast::Draw(const std::vector<int>& characterIds, std::optional<int> skillPosition,
                                         const std::vector<const LiveCutinMaster*>& talks, Random& random)
{
    CutinCast cast;
    for (int position = 0; position < std::ssize(characterIds); ++position) {
        if (position != skillPosition)
            cast.Positions.push_back(position);
    }
    if (cast.Positions.size() < 2)
        return std::nullopt;
    random.Shuffle(cast.Positions);
    cast.Positions.resize(2);
    if (skillPosition)
        cast.Positions.push_back(*skillPosition);

    std::vector<const LiveCutinMaster*> shuffled = talks;
    random.Shuffle(shuffled);
    // The weight of each talk priority. Priority 0 stands for no talk.
    std::array weights{1, 2, 3, 5};
    for (int priority; (priority = DrawPriority(weights, random)) != 0; weights[priority] = 0) {
        for (const LiveCutinMaster* talk : shuffled) {
            if (talk->Priority() == priority && FitTo(*talk, cast, characterIds)) {
                cast.Talk = talk;
                return cast;
            }
        }
    }
    return cast;
}
