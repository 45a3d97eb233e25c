#include "core/Numbers.h"

#include "core/Random.h"

namespace Engine {
namespace {

using testing::ElementsAre;

TEST(Numbers, HalvesAreRoundedToEvenNumbersAndHugeValuesAreLimited)
{
    EXPECT_THAT((std::array{RoundToInt(0.5f), RoundToInt(1.5f), RoundToInt(2.5), RoundToInt(-2.5)}),
                ElementsAre(0, 2, 2, -2));
    EXPECT_THAT((std::array{Truncate(-1.9f), Truncate(NAN), Truncate(3e9f), Truncate(-INFINITY)}),
                ElementsAre(-1, 0, INT_MAX, INT_MIN));
}

TEST(Numbers, AnIndexOutsideTheListReturnsZero)
{
    const std::vector list{7, 8};
    EXPECT_THAT((std::array{At(list, -1), At(list, 1), At(list, 2)}), ElementsAre(0, 8, 0));
}

TEST(Random, SpreadsNumbersEvenlyBelowTheUpperLimit)
{
    Random random(1);
    std::map<int, int> counts;
    double sum = 0;
    for (int draw = 0; draw < 9000; ++draw) {
        ++counts[random.Int(-1, 2)];
        sum += random.Float();
    }
    const auto aThird = testing::AllOf(testing::Gt(2800), testing::Lt(3200));
    EXPECT_THAT(counts, ElementsAre(testing::Pair(-1, aThird), testing::Pair(0, aThird), testing::Pair(1, aThird)));
    EXPECT_NEAR(sum / 9000, 0.5, 0.02);
    EXPECT_EQ(random.Int(5, 5), 5);
}

TEST(Random, ShufflingCanProduceEveryOrder)
{
    Random random(1);
    Random saved = random;
    std::set<std::string> orders;
    for (int round = 0; round < 100; ++round) {
        std::string letters = "abc", again = "abc";
        random.Shuffle(letters);
        saved.Shuffle(again);
        ASSERT_EQ(letters, again);
        orders.insert(letters);
    }
    EXPECT_EQ(orders.size(), 6);
}

} // namespace
} // namespace Engine
