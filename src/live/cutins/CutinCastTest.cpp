#include "live/cutins/CutinCast.h"

#include "live/cutins/TowerCutinManager.h"

using testing::ElementsAre;

namespace {

LiveCutinMaster TalkOf(int first, int second, int third)
{
    LiveCutinMaster talk;
    talk.CharacterId1 = first;
    talk.CharacterId2 = second;
    talk.CharacterId3 = third;
    return talk;
}

TEST(CutinCast, ACutinNeedsTwoCardsAndASkillsCutinNeedsThree)
{
    Random random;
    EXPECT_FALSE(CutinCast::Draw({11, 12}, 0, {}, random));
    EXPECT_FALSE(CutinCast::Draw({11}, {}, {}, random));
    EXPECT_THAT(CutinCast::Draw({11, 12}, {}, {}, random)->Positions, testing::UnorderedElementsAre(0, 1));
    EXPECT_THAT(CutinCast::Draw({11, 12, 13}, 1, {}, random)->Positions,
                ElementsAre(testing::Ne(1), testing::Ne(1), 1));
}

TEST(CutinCast, EveryLineOfATalkIsSpokenByItsOwnCharacter)
{
    const std::vector deck{11, 12, 13, 14};
    const std::array talks{TalkOf(11, 12, 14), TalkOf(13, 11, 0), TalkOf(0, 12, 13), TalkOf(0, 14, 11)};
    std::vector<const LiveCutinMaster*> rows;
    for (const LiveCutinMaster& talk : talks)
        rows.push_back(&talk);

    Random random;
    std::set<const LiveCutinMaster*> heard;
    for (int round = 0; round < 500; ++round) {
        const auto skill = round % 5 < 4 ? std::optional(round % 5) : std::nullopt;
        const CutinCast cast = CutinCast::Draw(deck, skill, rows, random).value();
        heard.insert(cast.Talk);
        for (int slot = 0; cast.Talk && slot < 3; ++slot) {
            const int speaker = slot < cast.FirstSlot() ? 0 : deck[cast.Positions[slot - cast.FirstSlot()]];
            ASSERT_THAT(cast.Talk->Item(slot), testing::AnyOf(0, speaker));
        }
    }
    EXPECT_EQ(heard.size(), talks.size() + 1);
}

TEST(CutinCast, CharactersSwapPlacesToFitTheirTalk)
{
    const LiveCutinMaster talk = TalkOf(11, 12, 13);
    Random random;
    int talks = 0;
    for (int round = 0; round < 600; ++round)
        talks += CutinCast::Draw({11, 12, 13}, 2, {&talk}, random)->Talk != nullptr;
    // Choosing the talk has a weight of 5, and choosing no talk a weight of 1. So about 500 of the 600 rounds have the
    // talk.
    EXPECT_NEAR(talks, 500, 40);
}

TEST(TowerCutin, ACharacterWithConsecutiveCardsSpeaksConsecutiveLines)
{
    EXPECT_THAT(TowerCutinManager::SlotsOf({1, 1, 2, 1}), ElementsAre(0, 1, 2, 2));
    EXPECT_THAT(TowerCutinManager::SlotsOf({1, 1, 1, 1, 2, 2}), ElementsAre(0, 1, 2, 0, 0, 1));
}

} // namespace
