#pragma once

#include "core/Random.h"
#include "master/live/LiveCutinMaster.h"

// Who appears in a cut-in, and which talk they have.
struct CutinCast {
    // Places in the deck, in the order of appearance: two others, then the card whose skill has fired, if any.
    std::vector<int> Positions;
    // Null when everybody says a line of their own.
    const LiveCutinMaster* Talk = nullptr;

    // The place in the talk of the first to appear. Two begin in the middle.
    int FirstSlot() const { return 3 - int(Positions.size()); }

    // Talks that name more of their speakers are likelier. Nothing for a deck that is too small.
    static std::optional<CutinCast> Draw(const std::vector<int>& characterIds, std::optional<int> skillPosition,
                                         const std::vector<const LiveCutinMaster*>& talks, Random& random);
};
