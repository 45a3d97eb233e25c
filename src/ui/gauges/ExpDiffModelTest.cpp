#include "ui/gauges/ExpDiffModel.h"

namespace {

std::optional<int> FiveLevels(int level)
{
    constexpr std::array Totals{0, 100, 300, 600, 1000};
    return level <= 5 ? std::optional(Totals.at(level - 1)) : std::nullopt;
}

TEST(ExpDiffModel, AnExperienceGainPassesThroughEveryLevel)
{
    const ExpDiffModel model({2, 250}, {4, 700}, FiveLevels);
    const std::tuple<float, float, int, int> moments[] = {{0, 2.75f, 250, 50},
                                                          {0.25f, 3.125f, 362, 238},
                                                          {0.5f, 3.5f, 475, 125},
                                                          {0.75f, 3.875f, 587, 13},
                                                          {1, 4.25f, 700, 300}};
    for (const auto& [t, levelAndProgress, exp, missing] : moments) {
        EXPECT_FLOAT_EQ(model.Lerp([](const ExpGaugeModel& gauge) { return gauge.LevelAndProgress(); }, t),
                        levelAndProgress);
        EXPECT_EQ(model.LerpExp(t), exp);
        EXPECT_EQ(model.LerpExpToNextLevel(t), missing);
    }
}

TEST(ExpDiffModel, AtTheLastLevelNoMoreExperienceIsNeeded)
{
    ExpDiffModel model({4, 600}, FiveLevels);
    EXPECT_FALSE(model.IsLevelUp());
    EXPECT_EQ(model.LerpExpToNextLevel(1), 400);

    model.UpdateLevel({5, 20'000'001});
    EXPECT_TRUE(model.IsLevelUp());
    EXPECT_EQ(model.After.LevelAndProgress(), 5);
    EXPECT_EQ(model.LerpExpToNextLevel(1), 0);
    EXPECT_EQ(model.LerpExp(1), 20'000'001);
}

} // namespace
