#include "live/result/RankIcon.h"

#include "engine/testing/WidgetTest.h"

using Shared::Objects::ClearRank;

namespace {

class RankIconTest : public WidgetTest {
protected:
    static bool IsDrawn(std::string_view part) { return Named(part)->Get<Image>()->IsEnabled(); }
    static auto Letter() { return Named("letter")->Get<Image>()->GetPicture(); }
};

TEST_F(RankIconTest, OnlyTheTopRanksShine)
{
    const auto icon = Show(R"(<Node><RankIcon/></Node>)")->Find<RankIcon>();
    for (const auto& [rank, shines] : {std::pair{ScoreRank::S, true}, {ScoreRank::A, false}, {ScoreRank::SS, true}}) {
        icon->SetUp(rank, ScoreViewType::Score);
        EXPECT_TRUE(IsDrawn("letter") && IsDrawn("record"));
        EXPECT_EQ(IsDrawn("shine"), shines);
    }
    icon->SetUp(std::optional<ScoreRank>(), ScoreViewType::Score);
    EXPECT_FALSE(IsDrawn("letter") || IsDrawn("record") || IsDrawn("shine"));
}

TEST_F(RankIconTest, AnAssistedFullComboHasALetterOfItsOwn)
{
    const auto icon = Show(R"(<Node><RankIcon _isShowBackground="no"/></Node>)")->Find<RankIcon>();
    icon->SetUp(ComboRank::SS, ClearRank::FullCombo);
    const auto earned = Letter();
    icon->SetUp(ComboRank::SS, ClearRank::AssistFullCombo);
    EXPECT_NE(Letter(), earned);
    EXPECT_FALSE(IsDrawn("record"));
}

} // namespace
