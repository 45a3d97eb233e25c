#include "master/club/ClubItemMaster.h"
#include "server/players/Accounts.h"
#include "server/testing/ServiceTest.h"
#include "shared/Player.h"
#include "shared/api/ILoginService.h"
#include "shared/api/IUserService.h"

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using testing::ElementsAre;

using LoginServiceTest = ServiceTest;

TEST_F(LoginServiceTest, ANewAccountHasAllDataTheClientNeeds)
{
    auto device = NewDevice();
    const LoginResponse login = device.Call(ILoginService::CreateUserAndLoginAsync, {}, "");
    EXPECT_THAT(login.DownloadFileFilter.value(), testing::HasSubstr(",plain/music/music_0110001,"));

    const auto user = Player::Data = device.Call(IUserService::GetFullUserInfoAsync);
    EXPECT_EQ(user->Profile->PlayerId, login.PlayerId);
    EXPECT_EQ(user->TutorialPhase, TutorialPhase::Start);
    EXPECT_EQ(user->Voltage.GetCurrentValue(), Voltage::MaxCount);
    EXPECT_EQ(user->MainDeckId, 1) << "the tutorial needs deck 1";
    EXPECT_EQ(user->MainDeckMainCards().size(), 4u);
    EXPECT_GT(Player::GetMainDeckParameterDetail().Total, 0);
    EXPECT_TRUE(user->Inventory.Cards.contains(user->Profile->ProfileCard->Id));
    EXPECT_TRUE(user->Inventory.Honors.contains(user->Profile->Honors.at(0)));
    EXPECT_THAT(user->MusicFavoriteDecks.Keys(), ElementsAre(0, 1, 2, 3));
    EXPECT_GT(Player::GetDiamondNum(), 0);
    for (const int deckId : user->ClubDecks.Keys())
        EXPECT_EQ(user->GetClub(deckId).Items.size(), ClubItemSpotMaster::GetList().size() - 2)
            << "all but two spots of each club must have an item";
    EXPECT_EQ(user->ClubEffectItems().size(), user->GetClub().Items.size());
}

TEST_F(LoginServiceTest, ANewTokenInvalidatesTheOldToken)
{
    NewPlayer();
    auto first = NewDevice();
    const LoginResponse created = first.Call(ILoginService::CreateUserAndLoginAsync, {}, "");

    Pass(TimeSpan::FromHours(1));
    auto second = NewDevice();
    for (const std::string& wrong : {std::string(), created.PlayerId, created.UserToken + "A"})
        EXPECT_EQ(second.StatusOf(ILoginService::LoginAsync, DeviceRequest(), wrong, ""),
                  ApiStatusCode::LoginTokenNotFound);
    EXPECT_EQ(second.Call(ILoginService::LoginAsync, {}, created.UserToken, "").PlayerId, created.PlayerId);
    const auto profile = second.Call(IUserService::GetFullUserInfoAsync)->Profile;
    EXPECT_EQ(profile->Id, 2);
    EXPECT_EQ(profile->LastLoginAt, StartTime.AddHours(1));
    EXPECT_EQ(first.StatusOf(IUserService::GetFullUserInfoAsync), ApiStatusCode::AnotherDeviceLogined);

    Accounts(_server.Store()).IssueToken(2);
    EXPECT_EQ(first.StatusOf(ILoginService::LoginAsync, DeviceRequest(), created.UserToken, ""),
              ApiStatusCode::LoginTokenNotFound);
}

TEST_F(LoginServiceTest, TheDatabaseDoesNotStoreTokensInPlainText)
{
    auto device = NewDevice();
    const std::string token = device.Call(ILoginService::CreateUserAndLoginAsync, {}, "").UserToken;
    const auto blobs = _server.Store().Select<Bytes>(
        "SELECT token_hash FROM accounts UNION ALL SELECT content FROM records UNION ALL SELECT answer FROM replies");
    ASSERT_GE(blobs.size(), 3u);
    for (const auto& [blob] : blobs)
        EXPECT_FALSE(AsText(blob).contains(token));
}

} // namespace
} // namespace Server
