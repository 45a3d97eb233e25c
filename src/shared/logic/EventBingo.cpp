#include "shared/logic/EventBingo.h"

#include "master/events/BingoMasters.h"

namespace Shared::Logic {

const std::vector<std::vector<int>>& EventBingo::BingoIndexes()
{
    static const std::vector<std::vector<int>> lines{
        {0, 1, 2, 3, 4},      {5, 6, 7, 8, 9},    {10, 11, 12, 13},   {14, 15, 16, 17, 18},
        {19, 20, 21, 22, 23}, {0, 5, 10, 14, 19}, {1, 6, 11, 15, 20}, {2, 7, 16, 21},
        {3, 8, 12, 17, 22},   {4, 9, 13, 18, 23}, {0, 6, 17, 23},     {4, 8, 15, 19},
    };
    return lines;
}

EventBingo::Lines EventBingo::CheckBingo(const Bytes& numbers)
{
    Lines lines;
    for (int line = 0; line < std::ssize(BingoIndexes()); ++line) {
        const auto missing =
            std::ranges::count_if(BingoIndexes()[line], [&](int cell) { return numbers.at(cell) != 0; });
        if (missing == 0)
            lines.Bingo.insert(line);
        else if (missing == 1)
            lines.Reach.insert(line);
    }
    return lines;
}

const BingoCardMaster* EventBingo::GetBingoCardMaster(int cardNumber)
{
    const auto begun =
        BingoCardMaster::Where([cardNumber](const BingoCardMaster* row) { return row->MinCardNumber <= cardNumber; });
    if (begun.empty())
        throw std::runtime_error(fmt::format("No bingo card has the number {}", cardNumber));
    return begun.back();
}

} // namespace Shared::Logic
