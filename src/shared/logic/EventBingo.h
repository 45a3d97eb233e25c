#pragma once

#include <set>
#include <vector>

#include "core/Bytes.h"

struct BingoCardMaster;

namespace Shared::Logic {

// A bingo card is five by five cells, numbered row by row without the free centre. A cell whose ball was drawn is 0.
class EventBingo {
public:
    // Indices into BingoIndexes.
    struct Lines {
        std::set<int> Bingo; // complete
        std::set<int> Reach; // one cell short
    };

    static constexpr int BingoMaxNumber = 75;

    // The cells of each line: the rows, the columns, the diagonals.
    static const std::vector<std::vector<int>>& BingoIndexes();

    static Lines CheckBingo(const Bytes& numbers);
    static const BingoCardMaster* GetBingoCardMaster(int cardNumber);
};

} // namespace Shared::Logic
