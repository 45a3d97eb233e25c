#include "core/Serializer.h"
#include "shared/objects/ChartData.h"
#include "shared/services/CallHeaders.h"
#include "shared/services/GachaRecords.h"
#include "shared/services/LiveRecords.h"
#include "shared/services/MatchingRecords.h"
#include "shared/services/MusicRecords.h"
#include "shared/services/PurchaseRecords.h"
#include "shared/services/TransferRecords.h"
#include "shared/services/UserResponse.h"
#include "shared/streaminghub/MultiLiveRecords.h"

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

template <class T> T Read(std::string_view hex)
{
    return Deserialize<T>(FromHex(hex).value());
}

TEST(RecordLayout, RecordsAreWrittenInTheExpectedBinaryFormat)
{
    const std::pair<Bytes, const char*> cases[]{
        {SerializePlain(RequestBase{.OS = OS::Android, .AppVersionString = "1.0.0", .DeviceId = "dev"}),
         "94 c0 01 a5312e302e30 a3646576"},
        {SerializePlain(LiveSE{1, "A", {{LiveSECategory::Tap1, 5}}, true}), "94 01 a141 810105 c3"},
        {SerializePlain(GachaCard{1001, GachaCardStatus::RoyalStock}), "92 cd03e9 02"},
        {SerializePlain(PrivateRoomRequest{.RoomId = 3, .IsFairUse = true}), "94 03 00 a0 c3"},
        {SerializePlain(MusicEncryptInfo{~0ull, -1}), "92 cfffffffffffffffff ff"},
        {SerializePlain(LiveReward{{RewardCategory::Card, 7, 1, true}, LiveDropRewardPlayType::Multi}),
         "94 02 07 01 01"},
        {SerializePlain(MultiLiveStartResponse{.PlayIdx = 9, .DelayMilliseconds = 5}), "96 09 80 80 05 c0 80"},
        {SerializePlain(LiveStartRequest{.ChartIds = {11}}), "97 910b 00 00 00 00 c0 00"},
        {SerializePlain(ChartData()), "94 c0 90 90 90"},
        {SerializePlain<std::shared_ptr<EventDataBase>>(std::make_shared<EventPokerData>()),
         "92 d200000003 95 80 90 00 00 c2"},
    };
    for (const auto& [written, expected] : cases)
        EXPECT_EQ(ToHex(written), ToHex(FromHex(expected).value()));
}

TEST(RecordLayout, EventDataKeepsItsTypeAfterSerialization)
{
    auto raid = std::make_shared<EventRaidData>();
    raid->Ranks[{7, EventRank::MainNumber}].Point = 120;
    raid->Damage = 33;

    const auto copy = std::dynamic_pointer_cast<EventRaidData>(DeepCopy(EventInfo{.EventData = raid}).EventData);
    ASSERT_TRUE(copy);
    EXPECT_EQ(copy->Ranks.at({7, 0}).Point, 120);
    EXPECT_EQ(copy->Damage, 33);

    EXPECT_FALSE(Read<std::shared_ptr<EventDataBase>>("92 63 9101"));
    EXPECT_THAT([] { Read<std::shared_ptr<EventDataBase>>("91 01"); },
                testing::ThrowsMessage<std::exception>(
                    "Invalid Union data was detected. Type:global::Shared.Objects.EventDataBase"));
}

TEST(RecordLayout, MissingValuesAreDistinguishedFromZero)
{
    const UserProfile hidden = DeepCopy(UserProfile());
    EXPECT_FALSE(hidden.PlayerId);
    EXPECT_FALSE(hidden.HighScoreRating);
    EXPECT_EQ(DeepCopy(UserProfile{.HighScoreRating = 0}).HighScoreRating, 0);

    const auto result = Read<LiveResult>("90");
    EXPECT_FALSE(result.ModifiedUserLevel || result.Voltage || result.ClearInfo || result.Inventory);
}

TEST(RecordLayout, FieldsMissingAtTheEndOfARecordGetDefaultValues)
{
    const auto product = Read<ConsumablePurchaseItem>("94 07 a161 a162 1e");
    EXPECT_EQ(product.Price, 30);
    EXPECT_EQ(product.LimitCount, 0);
    EXPECT_EQ(product.ImagePath(), "ondemand/purchase/purchase_007.jpg");

    EXPECT_TRUE(Read<SNSDeepLinkData>("91 01").IsRegister());
    EXPECT_TRUE(Read<SNSDeepLinkData>("93 01 c0 92c0c0").IsRegister());
    EXPECT_FALSE(Read<SNSDeepLinkData>("93 01 c0 92a16bc0").IsRegister());
}

TEST(RecordLayout, AllPlayerDataSurvivesSerialization)
{
    UserResponse user;
    user.Profile = std::make_shared<UserProfile>(UserProfile{.Id = 1ll << 40, .Nickname = "夜"});
    user.Inventory.Cards.insert_or_assign(
        4, std::make_shared<Card>(Card{.Id = 4, .Level = {12, 900}, .AcquisitionDate = Date(2024, 1, 1)}));
    user.Inventory.Musics = {9, 2};
    user.ParameterLevels[1] = {{1, 0}, {2, 10}, {1, 0}};

    const auto copy = Deserialize<UserResponse>(Serialize(user));
    EXPECT_EQ(copy.Profile->Id, 1ll << 40);
    EXPECT_EQ(copy.GetCards().at(4)->AcquisitionDate, Date(2024, 1, 1));
    EXPECT_EQ(copy.Inventory.Musics, user.Inventory.Musics);
    EXPECT_EQ(copy.ParameterLevels, user.ParameterLevels);
}

} // namespace
