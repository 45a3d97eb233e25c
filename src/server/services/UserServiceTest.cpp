#include "server/players/Passes.h"
#include "server/players/Profiles.h"
#include "server/store/Migrations.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"
#include "shared/consts/Consts.h"

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using testing::ElementsAre;

class UserServiceTest : public OnePlayerTest {};

TEST_F(UserServiceTest, TheServerRefusesInvalidNicknames)
{
    const std::pair<std::string, ApiStatusCode> refused[] = {
        {"", ApiStatusCode::StringLengthNotCorrect},
        {"　 ", ApiStatusCode::StringLengthNotCorrect},
        {"一二三四五六七八九十百", ApiStatusCode::StringLengthNotCorrect},
        {"兩\n行", ApiStatusCode::StringNGWordIncluded},
        {"我是官 方客服", ApiStatusCode::StringNGWordIncluded},
        {"\u200B\u3164", ApiStatusCode::StringLengthNotCorrect},
        {"ad\u200Bmin", ApiStatusCode::StringNGWordIncluded},
        {"\u202Enimda", ApiStatusCode::StringNGWordIncluded},
        {"ADmin", ApiStatusCode::StringNGWordIncluded},
    };
    for (const auto& [name, code] : refused)
        EXPECT_EQ(_device.StatusOf(IUserService::EditNicknameAsync, name), code) << name;
    EXPECT_EQ(RecordOf(1)->TutorialPhase, TutorialPhase::Start);

    _device.Call(IUserService::EditNicknameAsync, "一二三四五六七八九十");
    _device.Call(IUserService::EditCommentAsync, "");
    EXPECT_EQ(RecordOf(1)->Profile->Nickname, "一二三四五六七八九十");
    EXPECT_EQ(RecordOf(1)->Profile->Comment, "");
    EXPECT_EQ(RecordOf(1)->TutorialPhase, TutorialPhase::FinishNameInput);
}

TEST_F(UserServiceTest, TheTutorialOnlyMovesForward)
{
    using enum TutorialPhase;
    for (const auto& [sent, stored] : {std::pair(FinishAssistOption, FinishAssistOption),
                                       {FinishLive, FinishAssistOption},
                                       {None, None},
                                       {StartClub, None}})
        EXPECT_EQ(_device.Call(IUserService::ProcessTutorialPhaseAsync, sent), stored);
    EXPECT_EQ(_device.StatusOf(IUserService::ProcessTutorialPhaseAsync, TutorialPhase{9999}),
              ApiStatusCode::BadRequest);
}

TEST_F(UserServiceTest, ThePassHonorRequiresAnActivePass)
{
    constexpr int OfPass = 401;
    AsUser(1, [](Call&) { Player::Data->Inventory.Honors = {1}; });
    const auto seen = [this] {
        std::vector<int> honors;
        AsUser(2, [&](Call& call) { honors = PublicProfile(call, 1)->Honors; });
        EXPECT_EQ(_device.Call(IUserService::GetFullUserInfoAsync)->Profile->Honors, honors);
        return honors;
    };
    EXPECT_THAT(_device.Call(IUserService::ChangeHonorAsync, {OfPass, 1}), ElementsAre(1));
    AsUser(1, [](Call& call) { Passes::Extend(call, Shared::Consts::PurchaseConsts::R2XPassId, 30); });
    EXPECT_THAT(_device.Call(IUserService::ChangeHonorAsync, {OfPass, 1}), ElementsAre(OfPass, 1));
    EXPECT_THAT(seen(), ElementsAre(OfPass, 1));
    Pass(TimeSpan::FromDays(30));
    EXPECT_THAT(seen(), ElementsAre(1));
    AsUser(1, [](Call& call) { Passes::Extend(call, Shared::Consts::PurchaseConsts::R2XPassId, 30); });
    EXPECT_THAT(seen(), ElementsAre(OfPass, 1))
        << "the honour of the pass must be shown again, because the player had not taken it off";
}

TEST_F(UserServiceTest, APassHonorThatOldMissionsGaveIsReplacedByAnother)
{
    AsUser(1, [](Call& call) {
        Player::Data->Inventory.Honors = {1, 401};
        Player::Data->Profile->Honors = {401, 1};
        call.Store().Run("DELETE FROM account_parts WHERE name = 'the honour of the pass is lent'");
    });
    CompleteOldAccounts(_server);
    EXPECT_THAT(RecordOf(1)->Inventory.Honors, ElementsAre(1, 105));
    EXPECT_THAT(RecordOf(1)->Profile->Honors, ElementsAre(105, 1));
}

TEST_F(UserServiceTest, HonorsAndStampsMustBeThePlayersOwn)
{
    AsUser(1, [](Call&) { Player::Data->Inventory.Honors = {1, 2, 3, 4}; });
    EXPECT_THAT(_device.Call(IUserService::ChangeHonorAsync, {3, 0, 1, 2}), ElementsAre(3, 1, 2));
    EXPECT_EQ(_device.StatusOf(IUserService::ChangeHonorAsync, std::vector{5}), ApiStatusCode::BadRequest);
    EXPECT_EQ(_device.StatusOf(IUserService::ChangeHonorAsync, std::vector{2, 2}), ApiStatusCode::BadRequest);
    EXPECT_EQ(_device.StatusOf(IUserService::ChangeHonorAsync, std::vector{1, 2, 3, 4}), ApiStatusCode::LimitExceed);
    EXPECT_THAT(RecordOf(1)->Profile->Honors, ElementsAre(3, 1, 2));

    _device.Call(IUserService::EditFavoriteStampsAsync, {2, 1});
    EXPECT_EQ(_device.StatusOf(IUserService::EditFavoriteStampsAsync, std::vector{1, 999}), ApiStatusCode::BadRequest);
    EXPECT_THAT(RecordOf(1)->FavoriteStamps, ElementsAre(2, 1));
}

TEST_F(UserServiceTest, PrivateProfileDataIsHiddenFromOtherPlayers)
{
    using enum ProfileAccessType;
    _device.Call(IUserService::SetProfileConfigsAsync, {PlayerId, MainUnitPower, PlayerId, ProfileAccessType{99}});
    _device.Call(IUserService::SetPushNotificationConfigAsync, {PushNotificationType::Liked});
    EXPECT_THAT(_device.Call(IUserService::GetProfileConfigsAsync), ElementsAre(MainUnitPower, PlayerId));
    EXPECT_THAT(_device.Call(IUserService::GetPushNotificationConfigAsync), ElementsAre(PushNotificationType::Liked));

    AsUser(2, [](Call& call) {
        EXPECT_FALSE(PublicProfile(call, 1)->PlayerId);
        EXPECT_TRUE(PublicProfile(call, 1)->HighScoreRating);
    });
    EXPECT_TRUE(_device.Call(IUserService::GetFullUserInfoAsync)->Profile->PlayerId);
}

TEST_F(UserServiceTest, TheCardOnAProfileIsShownWithItsCurrentLevel)
{
    AsUser(1, [](Call&) { Player::Data->Inventory.Cards.at(Player::Data->Profile->ProfileCard->Id)->Level.Value = 7; });
    EXPECT_EQ(_device.Call(IUserService::GetFullUserInfoAsync)->Profile->ProfileCard->Level.Value, 7);
}

} // namespace
} // namespace Server
