#include "master/events/EventMaster.h"
#include "server/rooms/Rooms.h"
#include "server/testing/ServiceTest.h"
#include "shared/api/IMatchingService.h"
#include "shared/streaminghub/IMultiLiveHub.h"

namespace Server {
namespace {

using namespace Shared::Services;
using namespace Shared::StreamingHub;
using Shared::Objects::RoomUser;
using testing::ElementsAre;
using testing::Field;
using testing::IsEmpty;
using testing::SizeIs;
using testing::Throws;

constexpr int FreeRoom = 1;
constexpr int MasterRoom = 4;
constexpr int MedleyRoom = 11;

class RoomMembershipTest : public ServiceTest {
protected:
    TestDevice& PlayerNumber(int userId)
    {
        while (std::ssize(_players) < userId)
            _players.push_back(NewPlayer());
        return _players[userId - 1];
    }

    Bytes Match(int userId, int roomId = FreeRoom)
    {
        return PlayerNumber(userId).Call(IMatchingService::PublicMatchingAsync, roomId, 0).Token;
    }

    // Joins a public room, and returns the ids of its members. The player's stream is then in _stream.
    std::vector<std::int64_t> Enter(const Bytes& token)
    {
        _stream = ConnectToRooms();
        std::vector<std::int64_t> ids;
        for (const RoomUser& user : _stream->Call(IMultiLiveHub::JoinPublicRoomAsync, token))
            ids.push_back(user.Id);
        return ids;
    }

    RoomUsers EnterPrivate(int userId, const std::string& key)
    {
        const auto answer = PlayerNumber(userId).Call(IMatchingService::JoinPrivateRoomAsync, key);
        return ConnectToRooms()->Call(IMultiLiveHub::JoinPrivateRoomAsync, key, answer.Matching.Token);
    }

    static auto Refused(ApiStatusCode code) { return Throws<Refusal>(Field(&Refusal::Code, code)); }

    std::deque<TestDevice> _players;
    std::shared_ptr<TestStream> _stream;
};

TEST_F(RoomMembershipTest, APlayerIsBlockedAfterFiveWrongRoomKeys)
{
    const auto [info, matching] = PlayerNumber(1).Call(IMatchingService::CreatePrivateRoomAsync, {FreeRoom, 0, ""});
    ConnectToRooms()->Call(IMultiLiveHub::CreatePrivateRoomAsync, info.Key, matching.Token);
    for (int guess = 0; guess < 5; ++guess) {
        EXPECT_THAT([&] { EnterPrivate(2, "0"); }, Refused(ApiStatusCode::PrivateRoomPasswordIncorrect));
        EXPECT_THAT([&] { EnterPrivate(3, ""); }, Refused(ApiStatusCode::PrivateRoomPasswordIncorrect));
    }

    EXPECT_THAT([&] { EnterPrivate(2, info.Key); }, Refused(ApiStatusCode::LimitExceed));
    EXPECT_THAT(EnterPrivate(3, info.Key), SizeIs(2));
    Pass(TimeSpan::FromMinutes(15));
    EXPECT_THAT(EnterPrivate(2, info.Key), SizeIs(3));
}

TEST_F(RoomMembershipTest, ResidentsFillOnlyUnreservedPlaces)
{
    PlayerNumber(2); // a second user, because residents come sooner while only one is logged in
    Enter(Match(1));
    const auto first = _stream;
    const Bytes promised = Match(2);
    Pass(TimeSpan::FromSeconds(9));
    EXPECT_THAT(first->Pushes(MultiLivePushes::OnJoin), IsEmpty());
    Pass(TimeSpan::FromSeconds(1));
    EXPECT_THAT(first->Pushes(MultiLivePushes::OnJoin), SizeIs(2));

    const auto members = Enter(promised);
    EXPECT_THAT(members, SizeIs(4));
    const std::int64_t resident = std::ranges::max(members);
    EXPECT_GT(RecordOf(resident)->Profile->LastLoginAt, StartTime)
        << "the resident must have logged in, because friend lists show the last login";
    first->Call(IMultiLiveHub::SendStampAsync, 3);
    EXPECT_THAT(_stream->Pushes(MultiLivePushes::OnReceiveStamp), SizeIs(1));
    first->Disconnect();
    _stream->Disconnect();
    EXPECT_THAT(Enter(Match(3)), ElementsAre(3));
}

TEST_F(RoomMembershipTest, FriendsCanStillJoinAfterAPrivateRoomOpensToEveryone)
{
    const auto [info, matching] = PlayerNumber(1).Call(IMatchingService::CreatePrivateRoomAsync, {FreeRoom, 0, ""});
    const auto owner = ConnectToRooms();
    owner->Call(IMultiLiveHub::CreatePrivateRoomAsync, info.Key, matching.Token);
    owner->Call(IMultiLiveHub::OpenPrivateRoomToPublicAsync);
    Pass(TimeSpan::FromSeconds(50));
    EXPECT_THAT(EnterPrivate(2, info.Key), SizeIs(2));
    Match(3);
    Pass(TimeSpan::FromSeconds(35));
    EXPECT_THAT(owner->Pushes(MultiLivePushes::OnJoin), SizeIs(3));
    EXPECT_THAT(owner->Pushes(MultiLivePushes::OnBeginMusicSelect), SizeIs(1));
}

TEST_F(RoomMembershipTest, ARoomStartsWithoutPlayersWhoNeverArrive)
{
    const auto begins = [this] { return _stream->Pushes(MultiLivePushes::OnBeginMusicSelect).size(); };
    Enter(Match(1));
    Match(2);
    Pass(TimeSpan::FromSeconds(Rooms::TokenSeconds + 12));
    EXPECT_EQ(begins(), 1);

    Enter(Match(3));
    const auto goes = _stream;
    Enter(Match(4));
    Pass(TimeSpan::FromSeconds(11));
    goes->Disconnect();
    Pass(TimeSpan::FromSeconds(2));
    EXPECT_EQ(begins(), 0);
    Pass(TimeSpan::FromSeconds(10));
    EXPECT_EQ(begins(), 1);
}

TEST_F(RoomMembershipTest, PlayersJoinAnOpenRoomOfTheKindTheyChose)
{
    EXPECT_THAT(Enter(Match(1)), ElementsAre(1));
    EXPECT_THAT(Enter(Match(2, MedleyRoom)), ElementsAre(2));
    EXPECT_THAT(Enter(Match(3)), ElementsAre(1, 3));
    EXPECT_THAT(Enter(Match(4)), ElementsAre(1, 3, 4));
    Match(5);
    EXPECT_THAT(Enter(Match(6)), ElementsAre(6));
    Pass(TimeSpan::FromSeconds(Rooms::TokenSeconds + 1));
    EXPECT_THAT(Enter(Match(7)), ElementsAre(1, 3, 4, 7));
}

TEST_F(RoomMembershipTest, ARoomTokenWorksOnceForItsOwnRoom)
{
    const auto cannotJoin = Refused(ApiStatusCode::PrivateRoomCannotJoin);
    const Bytes used = Match(1);
    Enter(used);
    EXPECT_THAT([&] { _stream->Call(IMultiLiveHub::JoinPublicRoomAsync, Match(2)); },
                Refused(ApiStatusCode::BadRequest));

    const Bytes replaced = Match(2);
    const Bytes late = Match(2);
    const Bytes forPrivate = PlayerNumber(3).Call(IMatchingService::CreatePrivateRoomAsync, {FreeRoom}).Matching.Token;
    for (const Bytes& token : {used, replaced, forPrivate, Bytes(), Bytes(32)})
        EXPECT_THAT([&] { Enter(token); }, cannotJoin);
    Pass(TimeSpan::FromSeconds(Rooms::TokenSeconds + 1));
    EXPECT_THAT([&] { Enter(late); }, cannotJoin);

    EXPECT_THAT([&] { Enter(Match(2, MasterRoom)); }, Refused(ApiStatusCode::ConditionNotSatisfied));
    EXPECT_THAT([&] { _stream->Call(IMultiLiveHub::SendStampAsync, 1); }, Refused(ApiStatusCode::UserSessionNotValid));
}

TEST_F(RoomMembershipTest, MatchingIsRefusedForUnknownRoomsAndEndedEvents)
{
    const auto* ended = EventMaster::First([](const EventMaster* event) { return !event->IsValidTerm(); });
    const auto status = [&](int roomId, int eventId) {
        return PlayerNumber(1).StatusOf(IMatchingService::PublicMatchingAsync, roomId, eventId);
    };
    for (const int noRoom : {77, 9999})
        EXPECT_EQ(status(noRoom, 0), ApiStatusCode::BadRequest);
    EXPECT_EQ(status(FreeRoom, 77), ApiStatusCode::BadRequest);
    EXPECT_EQ(status(FreeRoom, ended->Id), ApiStatusCode::TermsNotValid);
}

TEST_F(RoomMembershipTest, APrivateRoomAdmitsFourPlayersWithItsKey)
{
    const auto [info, matching] = PlayerNumber(1).Call(IMatchingService::CreatePrivateRoomAsync, {FreeRoom, 0, "來"});
    EXPECT_THAT([&] { EnterPrivate(2, info.Key); }, Refused(ApiStatusCode::PrivateRoomCannotJoin))
        << "nobody must be able to enter before the creator";
    ConnectToRooms()->Call(IMultiLiveHub::CreatePrivateRoomAsync, info.Key, matching.Token);
    EXPECT_THAT(Enter(Match(6)), ElementsAre(6));

    for (const std::string& wrong : {std::string(), info.Key + "0"})
        EXPECT_THAT([&] { EnterPrivate(2, wrong); }, Refused(ApiStatusCode::PrivateRoomPasswordIncorrect));
    const auto invited = PlayerNumber(2).Call(IMatchingService::JoinPrivateRoomAsync, info.Key);
    EXPECT_EQ(invited.Info.Comment, "來");
    EXPECT_THAT([&] { ConnectToRooms()->Call(IMultiLiveHub::JoinPrivateRoomAsync, "0", invited.Matching.Token); },
                Refused(ApiStatusCode::PrivateRoomPasswordIncorrect));

    for (int userId = 2; userId <= 4; ++userId)
        EXPECT_THAT(EnterPrivate(userId, info.Key), SizeIs(userId));
    EXPECT_THAT([&] { EnterPrivate(5, info.Key); }, Refused(ApiStatusCode::PrivateRoomCannotJoin));
}

TEST_F(RoomMembershipTest, ARejoiningPlayerKeepsTheirPlace)
{
    Enter(Match(1));
    const auto watcher = _stream;
    Enter(Match(2));
    const auto former = _stream;

    EXPECT_THAT(Enter(Match(2)), ElementsAre(1, 2));
    Pass(TimeSpan());
    EXPECT_TRUE(former->EndStatus);
    former->Disconnect();
    EXPECT_THAT(watcher->Pushes(MultiLivePushes::OnLeave), IsEmpty());
    EXPECT_THAT(watcher->Pushes(MultiLivePushes::OnJoin), SizeIs(2));
}

TEST_F(RoomMembershipTest, AnEmptyRoomStaysOpenForAJoiningPlayer)
{
    Enter(Match(1));
    EXPECT_THAT(Enter(Match(1)), ElementsAre(1))
        << "a player must be able to enter the same room again while alone in it";
    EXPECT_THAT(Enter(Match(2)), ElementsAre(1, 2));
    _stream->Disconnect();

    const Bytes onTheWay = Match(3);
    Enter(Match(1, MedleyRoom));
    EXPECT_THAT(Enter(onTheWay), ElementsAre(3))
        << "a room must stay open for a player who was promised a place, even if all others have left";
    EXPECT_THAT(Enter(Match(2)), ElementsAre(3, 2));
}

TEST_F(RoomMembershipTest, APlayerCanSendOnlyOwnedStamps)
{
    constexpr int RareStamp = 7;
    Enter(Match(1, MedleyRoom));
    const auto elsewhere = _stream;
    Enter(Match(2));
    EXPECT_THAT([&] { _stream->Call(IMultiLiveHub::SendStampAsync, RareStamp); }, Refused(ApiStatusCode::BadRequest));
    _server.RunCommand("give 2 Stamp 7");
    _stream->Call(IMultiLiveHub::SendStampAsync, RareStamp);
    EXPECT_THAT(_stream->Pushes(MultiLivePushes::OnReceiveStamp), ElementsAre(std::tuple(2, RareStamp)));
    EXPECT_THAT(elsewhere->Pushes(MultiLivePushes::OnReceiveStamp), IsEmpty());
}

} // namespace
} // namespace Server
