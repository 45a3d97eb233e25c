#pragma once

#include <set>
#include <vector>

#include "core/Bytes.h"

struct BingoCardMaster;

namespace Shared::Logic {

// The rules of a bingo event. A card has five rows and five columns. Its cells have indices from 0, row by row; the
// free cell in the centre is left out. The value of a cell is the number of a ball, or 0 once this ball has been drawn.
class EventBingo {
public:
    // The complete and the nearly complete lines of a card, as indices into BingoIndexes().
    struct Lines {
        std::set<int> Bingo;
        std::set<int> Reach; // lines in which one cell is missing
    };

    static constexpr int BingoMaxNumber = 75;

    // Returns the cells of each line: first the rows, then the columns, then the diagonals.
    static const std::vector<std::vector<int>>& BingoIndexes();

    static Lines CheckBingo(const Bytes& numbers);
    static const BingoCardMaster* GetBingoCardMaster(int cardNumber);
};

} // namespace Shared::Logic
