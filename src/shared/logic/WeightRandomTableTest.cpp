#include "shared/logic/WeightRandomTable.h"

using Shared::Logic::WeightRandomTable;

TEST(WeightRandomTable, ItemsArePickedAccordingToTheirWeights)
{
    const WeightRandomTable<char> table({'a', 'b', 'c'}, {0, 3, 1});
    Random random(1);
    std::map<char, int> picks;
    for (int draw = 0; draw < 4000; ++draw)
        ++picks[table.Get(random)];
    EXPECT_EQ(picks['a'], 0);
    EXPECT_NEAR(picks['b'], 3000, 100);
}

TEST(WeightRandomTable, ATotalWeightOfZeroIsRefused)
{
    Random random;
    EXPECT_THROW(WeightRandomTable<char>({'a'}, {0}).Get(random), std::out_of_range);
    EXPECT_THROW(WeightRandomTable<char>({'a', 'b'}, {2'000'000'000, 2'000'000'000}), std::overflow_error);
}
