#include "master/cards/CardMaster.h"
#include "net/testing/LoggedInTest.h"

namespace {

using PlayerLoginTest = LoggedInTest;

TEST_F(PlayerLoginTest, AfterTheLoginThePlayersDataAndTablesAreLoaded)
{
    EXPECT_EQ(Player::Data->Profile->ProfileCard, Player::Data->MainDeckMainCards().at(0));
    EXPECT_FALSE(Player::GetProfileDisplayCard()->Master()->CardName.empty());
    EXPECT_EQ(Player::Data->LiveSEs.size(), 7u);

    Await(Player::UpdateLivePassExpireAtAsync());
    EXPECT_FALSE(Player::LivePassExpireAt);

    const int coins = Player::GetCoinNum();
    ChangePlayer("give 1 Stock 9901 5");
    EXPECT_EQ(Player::GetCoinNum(), coins + 5);
}

} // namespace
