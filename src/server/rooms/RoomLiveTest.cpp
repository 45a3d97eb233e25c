#include "master/events/EventBonusMasters.h"
#include "master/events/EventMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "master/music/ChartMaster.h"
#include "server/players/MadeUpPast.h"
#include "server/players/Stamina.h"
#include "server/rooms/Rooms.h"
#include "server/testing/ServiceTest.h"
#include "shared/Player.h"
#include "shared/api/ILiveService.h"
#include "shared/api/IMatchingService.h"
#include "shared/logic/SongListGenerator.h"
#include "shared/streaminghub/IMultiLiveHub.h"

namespace Server {
namespace {

using namespace Shared::Services;
using namespace Shared::StreamingHub;
using Shared::Objects::ClearRank;
using Shared::Objects::RoomUser;
using testing::ElementsAre;
using testing::Field;
using testing::IsEmpty;
using testing::SizeIs;
using testing::Throws;

using Hub = IMultiLiveHub;
using Push = MultiLivePushes;

constexpr int FreeRoom = 1;
constexpr int MedleyRoom = 11;
constexpr int BattleRoom = 21;

// The tests play in rooms with the same calls that a client makes.
class RoomLiveTest : public ServiceTest {
protected:
    struct Member {
        TestDevice Device;
        std::int64_t Id = 0;
        std::shared_ptr<TestStream> Stream;
    };

    Member NewMember() { return {NewPlayer(), ++_lastId}; }

    void EnterPublic(Member& member, int roomId = FreeRoom, int eventId = 0)
    {
        const Bytes token = member.Device.Call(IMatchingService::PublicMatchingAsync, roomId, eventId).Token;
        member.Stream = ConnectToRooms();
        member.Stream->Call(Hub::JoinPublicRoomAsync, token);
    }

    std::string CreatePrivate(Member& member, const PrivateRoomRequest& request = {.RoomId = FreeRoom})
    {
        const auto [info, matching] = member.Device.Call(IMatchingService::CreatePrivateRoomAsync, request);
        member.Stream = ConnectToRooms();
        member.Stream->Call(Hub::CreatePrivateRoomAsync, info.Key, matching.Token);
        return info.Key;
    }

    void EnterPrivate(Member& member, const std::string& key)
    {
        const auto answer = member.Device.Call(IMatchingService::JoinPrivateRoomAsync, key);
        member.Stream = ConnectToRooms();
        member.Stream->Call(Hub::JoinPrivateRoomAsync, key, answer.Matching.Token);
    }

    static int OwnedSong() { return 110001; }

    template <class Name> static auto Last(const Member& member, const Name& push)
    {
        const auto pushes = member.Stream->Pushes(push);
        EXPECT_FALSE(pushes.empty()) << push.Name;
        return pushes.empty() ? typename decltype(pushes)::value_type() : pushes.back();
    }

    static void PickEasiest(const Member& member)
    {
        std::vector<int> charts;
        for (const auto& info : std::get<0>(Last(member, Push::OnBeginDifficultySelect)))
            charts.push_back(ChartMaster::Get(info.MusicId, ChartDifficulty::Easy)->Id);
        member.Stream->Call(Hub::SelectDifficultyAsync, charts);
    }

    std::vector<Member> FourWhoHaveChosen(int roomId, int eventId = 0)
    {
        std::vector<Member> members;
        for (int count = 0; count < 4; ++count)
            EnterPublic(members.emplace_back(NewMember()), roomId, eventId);
        Pass(TimeSpan::FromSeconds(2));
        for (const Member& member : members) {
            PingTwice(member);
            member.Stream->Call(Hub::SelectMusicAsync, OwnedSong(), false);
        }
        for (const Member& member : members)
            PickEasiest(member);
        return members;
    }

    // Lets the players choose a song and then a chart in a room with residents. The residents take some seconds for
    // each choice.
    void Choose(std::initializer_list<const Member*> players)
    {
        for (const Member* player : players)
            player->Stream->Call(Hub::SelectMusicAsync, OwnedSong(), false);
        Pass(TimeSpan::FromSeconds(20));
        for (const Member* player : players)
            PickEasiest(*player);
        Pass(TimeSpan::FromSeconds(20));
    }

    // Lets the player begin a live in a room without other players. Residents take the free places.
    void BeginAlone(Member& player, int stamina, int roomId = FreeRoom, int eventId = 0)
    {
        EnterPublic(player, roomId, eventId);
        Pass(TimeSpan::FromSeconds(12));
        Choose({&player});
        player.Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(player, stamina));
    }

    int StaminaOf(const Member& member) { return RecordOf(member.Id)->Voltage.LastModifiedValue; }

    // Clients send pings all the time. The server takes the stamina at the second ping after a battle or live has
    // begun.
    static void PingTwice(const Member& member)
    {
        member.Stream->Call(Hub::PingAsync);
        member.Stream->Call(Hub::PingAsync);
    }

    // Expects that the server takes the stamina at the second ping and not at the first. The first ping may have been
    // sent before the live began, so it does not prove that the client knows of the beginning.
    void ExpectOnlyTheSecondPingToTake(int stamina, const Member& player)
    {
        const int before = StaminaOf(player);
        player.Stream->Call(Hub::PingAsync);
        EXPECT_EQ(StaminaOf(player), before);
        player.Stream->Call(Hub::PingAsync);
        EXPECT_EQ(StaminaOf(player), before - stamina);
    }

    static LiveStartRequest StartRequest(const Member& member, int stamina = 0)
    {
        LiveStartRequest request{.VoltageUseCount = stamina, .DeckId = 1};
        for (const int musicId : std::get<0>(Last(member, Push::OnAllUserDifficultySelected)))
            request.ChartIds.push_back(ChartMaster::Get(musicId, ChartDifficulty::Easy)->Id);
        return request;
    }

    // Plays the whole live without a miss and with a full fever gauge, and sends the result.
    void Play(Member& member, int points = 500)
    {
        const auto start = std::get<0>(Last(member, Push::OnBeginLive));
        const int notes = Shared::Logic::LiveCalculator::GetTotalNoteCount(ChartsOf(StartRequest(member).ChartIds));
        ScoreData score{.Hp = 1000, .Score = points / 2, .MaxCombo = notes, .PerfectCount = notes};
        PingTwice(member);
        member.Stream->Call(Hub::SendLiveInfoAsync, score);
        member.Stream->Call(Hub::SendFeverAvailableAsync);
        _server.RunCommand("curtain");
        // The score above was the one in the middle of the song. The final score is higher.
        score.Score = points;
        const LiveFinishRequest finish{.PlayIdx = start.PlayIdx, .ScoreData = score, .IsConnecting = true};
        _results[member.Id] = member.Device.Call(ILiveService::FinishAsync, finish);
        member.Stream->Call(Hub::SendResultAsync, {finish, ClearRank::Normal});
    }

    // Plays the live. Returns the name of the event points that the member gets for a place in the battle, such as
    // "對戰第 1 名". Returns an empty text if there are no such points.
    std::string PlaceOf(Member& member, int points)
    {
        Play(member, points);
        for (const auto& detail : _results[member.Id].EventData.at(0).PointDetails)
            if (detail.Name.starts_with("對戰"))
                return detail.Name;
        return "";
    }

    // Returns the highest score that the member's main deck can reach on the chosen song without skills.
    int MostOf(const Member& member, int eventId = 0)
    {
        int most = 0;
        AsUser(member.Id, [&](Call&) {
            const auto* bonus = EventSpecificBonusMaster::GetOrDefault(eventId);
            most = Shared::Logic::LiveCalculator::GetDeckTheoryScore(ChartsOf(StartRequest(member).ChartIds),
                                                                     Player::GetMainDeckParameterDetail(bonus).Total);
        });
        return most;
    }

    bool WinsAgainstResidents(Member& player, float share, int eventId = 0)
    {
        BeginAlone(player, 0, BattleRoom, eventId);
        const auto points = static_cast<int>(static_cast<float>(MostOf(player, eventId)) * share);
        const bool wins = PlaceOf(player, points) == "對戰第 1 名";
        player.Stream->Disconnect();
        return wins;
    }

    static auto Refused() { return Throws<Refusal>(Field(&Refusal::Code, ApiStatusCode::ConditionNotSatisfied)); }

    std::map<std::int64_t, LiveResult> _results;

private:
    std::int64_t _lastId = 0;
};

TEST_F(RoomLiveTest, ASinglePlayerCanPlayWithResidents)
{
    Member player = NewMember();
    GiveSupporter(player.Id);
    EnterPublic(player);
    Pass(TimeSpan::FromSeconds(12));
    EXPECT_THAT(player.Stream->Pushes(Push::OnBeginMusicSelect), SizeIs(1));
    EXPECT_THAT([&] { player.Stream->Call(Hub::SelectDifficultyAsync, {1100011}); }, Refused());

    player.Stream->Call(Hub::SelectMusicAsync, OwnedSong(), false);
    EXPECT_THAT([&] { player.Stream->Call(Hub::SelectMusicAsync, OwnedSong(), false); }, Refused());
    Pass(TimeSpan::FromSeconds(20));
    EXPECT_THAT(player.Stream->Pushes(Push::OnSelectMusic), SizeIs(4));
    EXPECT_THAT(std::get<0>(Last(player, Push::OnBeginDifficultySelect)), SizeIs(1));

    PickEasiest(player);
    Pass(TimeSpan::FromSeconds(20));
    EXPECT_THAT(player.Stream->Pushes(Push::OnSelectDifficulty), SizeIs(4));

    const int before = RecordOf(player.Id)->Voltage.LastModifiedValue;
    player.Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(player, 1));
    EXPECT_EQ(std::get<0>(Last(player, Push::OnBeginLive)).Voltages.at(player.Id).LastModifiedValue, before - 1);

    player.Stream->Call(Hub::SendLiveInfoAsync, ScoreData{.Hp = 1000, .Score = 9, .MaxCombo = 7, .PerfectCount = 7});
    const auto onTheWay = player.Stream->Pushes(Push::OnReceiveLiveInfo);
    EXPECT_THAT(onTheWay, SizeIs(4));
    for (const auto& [userId, score] : onTheWay)
        EXPECT_LE(score.MaxCombo, score.PerfectCount + score.GreatCount + score.GoodCount);

    Play(player);
    EXPECT_EQ(RecordOf(player.Id)->Voltage.LastModifiedValue, before - 1) << "the live must cost its stamina only once";
    EXPECT_THAT(player.Stream->Pushes(Push::OnFinishLive), SizeIs(4));
    EXPECT_THAT(player.Stream->Pushes(Push::OnAllUserLiveEnded), SizeIs(1));
    EXPECT_THAT(_results[player.Id].FriendStatuses, SizeIs(3));
    EXPECT_THAT(_results[player.Id].Cards, SizeIs(5));
    EXPECT_THAT(_results[player.Id].Rewards,
                testing::Contains(Field(&LiveReward::RewardPlayType, LiveDropRewardPlayType::Multi)))
        << "the good results of the residents must bring a reward";
    EXPECT_THAT(_results[player.Id].EventData.at(0).PointDetails,
                testing::Contains(Field(&Shared::Objects::EventPointDetail::Name, "全員評價")));
}

// Residents normally score in step with the player's judged notes. When assists play all notes, no note is judged, and
// the residents must score all the same.
TEST_F(RoomLiveTest, ResidentsScoreWhileAnAssistPlaysAllNotes)
{
    Member player = NewMember();
    EnterPublic(player);
    Pass(TimeSpan::FromSeconds(12));
    Choose({&player});
    LiveStartRequest request = StartRequest(player);
    request.AssistStatus = 0b1110;
    player.Stream->Call(Hub::SendLiveStartDataAsync, request);

    const auto pointsAfter = [&](int seconds) {
        Pass(TimeSpan::FromSeconds(seconds));
        player.Stream->Call(Hub::SendLiveInfoAsync, ScoreData{.Hp = 1000, .Score = 1});
        return std::get<1>(Last(player, Push::OnReceiveLiveInfo)).Score;
    };
    const int early = pointsAfter(10);
    EXPECT_GT(early, 0);
    EXPECT_GT(pointsAfter(10), early);
}

// Residents play the hardest charts that they can clear, so they seldom hit every note.
TEST_F(RoomLiveTest, FewResidentsGetAFullCombo)
{
    int residents = 0;
    int fullCombos = 0;
    for (int live = 0; live < 40; ++live) {
        Member player = NewMember();
        BeginAlone(player, 0);
        Play(player);
        for (const auto& [userId, result] : player.Stream->Pushes(Push::OnFinishLive)) {
            residents += userId == player.Id ? 0 : 1;
            fullCombos += result.ClearRank >= ClearRank::FullCombo ? 1 : 0;
        }
        player.Stream->Disconnect();
    }
    EXPECT_EQ(residents, 120);
    EXPECT_LT(fullCombos, residents / 3);
}

TEST_F(RoomLiveTest, ResidentsJoinAtOnceIfNobodyElseIsOnline)
{
    Member only = NewMember();
    EnterPublic(only);
    Pass(TimeSpan::FromSeconds(4));
    EXPECT_THAT(only.Stream->Pushes(Push::OnBeginMusicSelect), SizeIs(1));

    Member first = NewMember();
    EnterPublic(first);
    Pass(TimeSpan::FromSeconds(9));
    EXPECT_THAT(first.Stream->Pushes(Push::OnJoin), IsEmpty());
}

TEST_F(RoomLiveTest, ResidentsChooseSongsSoonAfterAllPlayersHaveChosen)
{
    Member first = NewMember(), second = NewMember();
    EnterPublic(first);
    EnterPublic(second);
    Pass(TimeSpan::FromSeconds(12));
    first.Stream->Call(Hub::SelectMusicAsync, OwnedSong(), false);
    Pass(TimeSpan::FromSeconds(2));
    EXPECT_THAT(first.Stream->Pushes(Push::OnSelectMusic), SizeIs(1))
        << "residents must not choose before the other player";
    second.Stream->Call(Hub::SelectMusicAsync, OwnedSong(), false);
    Pass(TimeSpan::FromSeconds(2.1));
    PickEasiest(first);
    PickEasiest(second);
    Pass(TimeSpan::FromSeconds(2.1));
    EXPECT_THAT(first.Stream->Pushes(Push::OnAllUserDifficultySelected), SizeIs(1));
    EXPECT_THAT(first.Stream->Pushes(Push::OnSelectMusic), SizeIs(4)) << "each member must choose exactly one song";
}

TEST_F(RoomLiveTest, ResidentsDoNotWaitForAPlayerWhoLeavesWithoutChoosing)
{
    Member player = NewMember(), friendOfTheirs = NewMember();
    EnterPublic(player);
    EnterPublic(friendOfTheirs);
    Pass(TimeSpan::FromSeconds(12));
    player.Stream->Call(Hub::SelectMusicAsync, OwnedSong(), false);
    friendOfTheirs.Stream->Disconnect();
    Pass(TimeSpan::FromSeconds(2.1));
    EXPECT_THAT(player.Stream->Pushes(Push::OnBeginDifficultySelect), SizeIs(1));
}

TEST_F(RoomLiveTest, ResidentsSometimesLetOthersChooseTheSong)
{
    std::set<bool> hadWishes;
    for (int live = 0; live < 100 && hadWishes.size() < 2; ++live) {
        Member player = NewMember();
        EnterPublic(player);
        Pass(TimeSpan::FromSeconds(12));
        player.Stream->Call(Hub::SelectMusicAsync, OwnedSong(), true);
        Pass(TimeSpan::FromSeconds(20));
        const bool hasWish = std::ranges::any_of(player.Stream->Pushes(Push::OnSelectMusic),
                                                 [](const auto& pick) { return !std::get<2>(pick); });
        hadWishes.insert(hasWish);
        EXPECT_EQ(std::get<0>(Last(player, Push::OnBeginDifficultySelect)).at(0).IsDelegation, !hasWish);
        player.Stream->Disconnect();
    }
    EXPECT_THAT(hadWishes, SizeIs(2));
}

TEST_F(RoomLiveTest, ResidentsChooseFromAllSongsThePlayerOwns)
{
    constexpr int FromTheShop = 220001;
    Member player = NewMember();
    const auto wishes = [&](int roomId, bool isIdle) {
        std::set<int> songs;
        for (int live = 0; live < 40; ++live) {
            EnterPublic(player, roomId);
            Pass(TimeSpan::FromSeconds(12));
            if (!isIdle)
                player.Stream->Call(Hub::SelectMusicAsync, OwnedSong(), false);
            Pass(TimeSpan::FromSeconds(isIdle ? 65 : 3));
            for (const auto& [userId, musicId, isDelegation] : player.Stream->Pushes(Push::OnSelectMusic))
                if (userId != player.Id)
                    songs.insert(musicId);
            player.Stream->Disconnect();
        }
        return songs;
    };
    EXPECT_THAT(wishes(FreeRoom, false), testing::Not(testing::Contains(FromTheShop)));
    _server.RunCommand(fmt::format("give {} Music {} 1", player.Id, FromTheShop));
    EXPECT_THAT(wishes(FreeRoom, false), testing::Contains(FromTheShop));
    EXPECT_THAT(wishes(MedleyRoom, true), testing::Contains(FromTheShop)) << "after the deadline";
}

// Every second room in this test is private. Residents leave a private room as soon as the live is over, but their
// praise for the live must still arrive.
TEST_F(RoomLiveTest, ResidentsSendAStampNowAndThen)
{
    std::map<std::string, int> lives;
    const auto hasAll = [&lives] { return lives.size() == 8; };
    for (int live = 0; live < 200 && !hasAll(); ++live) {
        const bool isPrivate = live % 2 == 1;
        Member player = NewMember(), friendOfTheirs = NewMember();
        std::size_t known = 0;
        const auto listen = [&](const std::string& moment) {
            const std::size_t count = player.Stream->Pushes(Push::OnReceiveStamp).size();
            EXPECT_LE(count - known, 1) << moment;
            if (count > known)
                ++lives[(isPrivate ? "private " : "public ") + moment];
            known = count;
        };

        if (isPrivate) {
            EnterPrivate(friendOfTheirs, CreatePrivate(player));
            player.Stream->Call(Hub::SendStartMultiPlayAsync);
        } else {
            EnterPublic(player);
            EnterPublic(friendOfTheirs);
        }
        Pass(TimeSpan::FromSeconds(12));
        listen("greeting");

        constexpr int Okay = 2;
        player.Stream->Call(Hub::SendStampAsync, Okay);
        ++known;
        Pass(TimeSpan::FromSeconds(3));
        listen("answer");

        Choose({&player, &friendOfTheirs});
        listen("song");
        for (Member* member : {&player, &friendOfTheirs})
            member->Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(*member));
        for (Member* member : {&player, &friendOfTheirs})
            Play(*member);
        Pass(TimeSpan::FromSeconds(8));
        listen("praise");
        for (Member* member : {&player, &friendOfTheirs})
            member->Stream->Disconnect();
    }
    EXPECT_TRUE(hasAll()) << testing::PrintToString(lives);
}

// Residents must greet as soon as they have joined. A client shows a greeting for three seconds, and the songs appear
// soon after the residents have joined. So a later greeting would cover the songs.
TEST_F(RoomLiveTest, ResidentsGreetOnlyBeforeTheSongsAreShown)
{
    Member player = NewMember();
    std::size_t greetings = 0;
    for (int room = 0; room < 30; ++room) {
        EnterPublic(player);
        Pass(TimeSpan::FromSeconds(2 + 0.6));
        const std::size_t count = player.Stream->Pushes(Push::OnReceiveStamp).size();
        Pass(TimeSpan::FromSeconds(3));
        EXPECT_THAT(player.Stream->Pushes(Push::OnReceiveStamp), SizeIs(count));
        greetings += count;
        player.Stream->Disconnect();
    }
    EXPECT_GT(greetings, 0);
}

TEST_F(RoomLiveTest, ResidentsSendFewerStampsWhenMorePlayersArePresent)
{
    const auto greetings = [this](int people) {
        std::vector<Member> members;
        while (std::ssize(members) < people)
            members.push_back(NewMember());
        std::size_t count = 0;
        for (int room = 0; room < 80; ++room) {
            for (Member& member : members)
                EnterPublic(member);
            Pass(TimeSpan::FromSeconds(12));
            count += members[0].Stream->Pushes(Push::OnReceiveStamp).size();
            for (Member& member : members)
                member.Stream->Disconnect();
        }
        return count;
    };
    EXPECT_GT(greetings(1), 2 * greetings(3));
}

TEST_F(RoomLiveTest, LivesInARaidRoomDamageTheBossUntilTheEventCloses)
{
    constexpr int Raid = 40, Blades = 31;
    _server.Clock().PassUntil(EventMaster::Get(Raid)->ReceptionCloseDate.AddSeconds(-180));
    std::vector<Member> members = FourWhoHaveChosen(Blades, Raid);
    // The fourth member is still loading when the event closes.
    for (int index = 0; index < 3; ++index)
        members[index].Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(members[index], 1));
    Pass(TimeSpan::FromSeconds(41));
    Play(members[0]);
    const LiveResult& result = _results[members[0].Id];
    EXPECT_EQ(result.EventAggregationId, Blades);
    const auto raid = std::dynamic_pointer_cast<EventRaidData>(result.EventData.at(0).EventData);
    EXPECT_EQ(raid->Damage, 500);

    Pass(TimeSpan::FromMinutes(3));
    members[3].Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(members[3], 1));
    EXPECT_THAT(members[3].Stream->Pushes(Push::OnBeginLive), IsEmpty());
    EXPECT_THAT(members[3].Stream->Pushes(Push::OnHandleError), ElementsAre(ApiStatusCode::TermsNotValid));
}

TEST_F(RoomLiveTest, JoiningALiveThatHasEndedIsRefused)
{
    Member player = NewMember(), lookedAway = NewMember();
    EnterPrivate(lookedAway, CreatePrivate(player));
    player.Stream->Call(Hub::SendStartMultiPlayAsync);
    Pass(TimeSpan::FromSeconds(12));
    Choose({&player, &lookedAway});
    player.Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(player));
    Pass(TimeSpan::FromSeconds(41));
    Play(player);
    Pass(TimeSpan::FromMinutes(2));
    EXPECT_THAT([&] { lookedAway.Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(lookedAway, 1)); },
                Throws<Refusal>(Field(&Refusal::Code, ApiStatusCode::LiveAlreadyEnded)));
}

TEST_F(RoomLiveTest, ResidentsAddDifferentSongsToAMedley)
{
    Member player = NewMember();
    for (int live = 0; live < 10; ++live) {
        EnterPublic(player, MedleyRoom);
        Pass(TimeSpan::FromSeconds(12));
        player.Stream->Call(Hub::SelectMusicAsync, OwnedSong(), false);
        Pass(TimeSpan::FromSeconds(3));
        std::set<int> songs;
        for (const auto& pick : std::get<0>(Last(player, Push::OnBeginDifficultySelect)))
            songs.insert(pick.MusicId);
        EXPECT_THAT(songs, SizeIs(4));
        player.Stream->Disconnect();
    }
}

TEST_F(RoomLiveTest, ALiveStartsEvenForAPlayerWhoChoosesNothing)
{
    Member player = NewMember();
    EnterPublic(player, MedleyRoom);
    Pass(TimeSpan::FromSeconds(80));
    EXPECT_THAT(std::get<0>(Last(player, Push::OnBeginDifficultySelect)), SizeIs(4))
        << "the medley must contain one song of each member";
    Pass(TimeSpan::FromSeconds(45));
    SongListGenerator::Songs songs;
    for (const int musicId : std::get<0>(Last(player, Push::OnAllUserDifficultySelected)))
        songs.push_back(MusicMaster::Get(musicId));
    EXPECT_THAT(songs, SizeIs(4));
    EXPECT_EQ(songs, SongListGenerator::Generate(songs)) << "the songs must be in the order in which they mix best";
    // The player is still loading when the others begin.
    Pass(TimeSpan::FromSeconds(41));
    EXPECT_THAT(player.Stream->Pushes(Push::OnBeginLive), IsEmpty());
    player.Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(player));
    EXPECT_THAT(player.Stream->Pushes(Push::OnBeginLive), SizeIs(1));
}

TEST_F(RoomLiveTest, TheFeverStartsWhenAllRemainingMembersAreReady)
{
    std::vector<Member> members;
    for (int count = 0; count < 4; ++count)
        EnterPublic(members.emplace_back(NewMember()));
    Pass(TimeSpan::FromSeconds(2));
    // Two members leave before the live, and the others do not wait for them.
    members[3].Stream->Disconnect();
    for (int index = 0; index < 3; ++index)
        members[index].Stream->Call(Hub::SelectMusicAsync, OwnedSong(), false);
    EXPECT_THAT(members[0].Stream->Pushes(Push::OnLeave), ElementsAre(std::tuple(members[3].Id)));
    for (int index = 0; index < 3; ++index)
        PickEasiest(members[index]);
    members[2].Stream->Disconnect();
    for (int index = 0; index < 2; ++index)
        members[index].Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(members[index]));

    members[0].Stream->Call(Hub::SendFeverAvailableAsync);
    EXPECT_THAT(members[0].Stream->Pushes(Push::OnAllUserFeverAvailable), IsEmpty());
    members[1].Stream->Call(Hub::SendFeverAvailableAsync);
    EXPECT_THAT(members[0].Stream->Pushes(Push::OnAllUserFeverAvailable), SizeIs(1));

    Play(members[0], 10'000'000); // this score is only possible with the fever and the skills of the other members
    EXPECT_THAT(members[0].Stream->Pushes(Push::OnAllUserLiveEnded), IsEmpty());
    Pass(TimeSpan::FromSeconds(31));
    EXPECT_THAT(members[0].Stream->Pushes(Push::OnAllUserLiveEnded), SizeIs(1))
        << "the others must not wait for a member who does not respond";

    // A member who was only slow still gets to see the results of the others.
    Play(members[1]);
    EXPECT_THAT(members[1].Stream->Pushes(Push::OnFinishLive), SizeIs(2));
    EXPECT_THAT(members[1].Stream->Pushes(Push::OnAllUserLiveEnded), SizeIs(2));
    Pass(TimeSpan::FromMinutes(11));
    EXPECT_EQ(_server.OpenRooms().Count(), 0)
        << "the room must be closed after a while, even if members are still there";
}

TEST_F(RoomLiveTest, NoStaminaIsTakenIfTheEventHasEnded)
{
    const EventMaster* bingo =
        EventMaster::FirstOrDefault([](const EventMaster* event) { return event->Type == EventType::Bingo; });
    Member player = NewMember();
    _server.Clock().PassUntil(bingo->ReceptionCloseDate.AddSeconds(-40));
    EnterPublic(player, FreeRoom, bingo->Id);
    Pass(TimeSpan::FromSeconds(12));
    player.Stream->Call(Hub::SelectMusicAsync, OwnedSong(), false);
    Pass(TimeSpan::FromSeconds(20));
    PickEasiest(player);
    Pass(TimeSpan::FromSeconds(20));
    const int before = RecordOf(player.Id)->Voltage.LastModifiedValue;
    player.Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(player, 1));
    EXPECT_THAT(player.Stream->Pushes(Push::OnHandleError), ElementsAre(std::tuple(ApiStatusCode::TermsNotValid)));
    EXPECT_THAT(player.Stream->Pushes(Push::OnBeginLive), IsEmpty());
    EXPECT_EQ(RecordOf(player.Id)->Voltage.LastModifiedValue, before);
}

TEST_F(RoomLiveTest, StaminaIsReturnedIfTheEventEndsBeforeTheBattle)
{
    const EventMaster* bingo =
        EventMaster::FirstOrDefault([](const EventMaster* event) { return event->Type == EventType::Bingo; });
    _server.Clock().PassUntil(bingo->ReceptionCloseDate.AddSeconds(-40));
    Member player = NewMember();
    const int before = RecordOf(player.Id)->Voltage.LastModifiedValue;
    EnterPublic(player, BattleRoom, bingo->Id);
    Pass(TimeSpan::FromSeconds(12));
    PingTwice(player);
    EXPECT_EQ(RecordOf(player.Id)->Voltage.LastModifiedValue, before - 1);
    // The player does nothing, so each phase goes on until its deadline, and the room also waits in vain for the player
    // to load.
    Pass(TimeSpan::FromMinutes(4));
    EXPECT_THAT(player.Stream->Pushes(Push::OnHandleError), ElementsAre(std::tuple(ApiStatusCode::TermsNotValid)));
    EXPECT_EQ(RecordOf(player.Id)->Voltage.LastModifiedValue, before);
}

TEST_F(RoomLiveTest, StaminaIsNotReturnedIfTheEventEndsDuringTheBattle)
{
    const EventMaster* bingo =
        EventMaster::FirstOrDefault([](const EventMaster* event) { return event->Type == EventType::Bingo; });
    _server.Clock().PassUntil(bingo->ReceptionCloseDate.AddSeconds(-40));
    std::vector<Member> members = FourWhoHaveChosen(BattleRoom, bingo->Id);
    for (const Member& member : members)
        member.Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(member));
    const int paid = RecordOf(members[0].Id)->Voltage.LastModifiedValue;
    Pass(TimeSpan::FromSeconds(60));
    EXPECT_THAT([&] { members[0].Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(members[0])); }, Refused());
    EXPECT_EQ(RecordOf(members[0].Id)->Voltage.LastModifiedValue, paid);
}

TEST_F(RoomLiveTest, StaminaIsTakenAtThePlayersSecondPingNotAtTheFirst)
{
    Member player = NewMember();
    const int before = StaminaOf(player);
    EnterPublic(player, BattleRoom);
    Pass(TimeSpan::FromSeconds(12));
    EXPECT_EQ(std::get<1>(Last(player, Push::OnBeginMusicSelect)).at(player.Id).LastModifiedValue, before - 1);
    ExpectOnlyTheSecondPingToTake(1, player);

    Choose({&player});
    player.Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(player, 4));
    EXPECT_EQ(std::get<0>(Last(player, Push::OnBeginLive)).Voltages.at(player.Id).LastModifiedValue, before - 5);
    ExpectOnlyTheSecondPingToTake(4, player);
    Play(player);
    EXPECT_EQ(_results[player.Id].BoostMultiplier, 5);
}

TEST_F(RoomLiveTest, APlayerWhoDisconnectedPaysStaminaWhenTheLiveFinishes)
{
    for (const int left : {2, 0}) {
        Member player = NewMember();
        BeginAlone(player, 5);
        const std::int64_t playId = std::get<0>(Last(player, Push::OnBeginLive)).PlayIdx;
        player.Stream->Disconnect();
        AsUser(player.Id, [&](Call& call) { SpendStamina(call, Player::Data->Voltage.LastModifiedValue - left); });
        _server.RunCommand("curtain");
        const LiveFinishRequest finish{.PlayIdx = playId, .ScoreData = {.Hp = 1000}};
        EXPECT_EQ(player.Device.Call(ILiveService::FinishAsync, finish).BoostMultiplier, std::max(left, 1));
        EXPECT_EQ(StaminaOf(player), 0);
    }
}

TEST_F(RoomLiveTest, StaminaPaidWhenTheLiveFinishesIsNotTakenAgain)
{
    Member player = NewMember();
    BeginAlone(player, 3);
    const std::int64_t playId = std::get<0>(Last(player, Push::OnBeginLive)).PlayIdx;
    _server.RunCommand("curtain");
    player.Device.Call(ILiveService::FinishAsync, LiveFinishRequest{.PlayIdx = playId, .ScoreData = {.Hp = 1000}});
    const int left = StaminaOf(player);
    PingTwice(player);
    EXPECT_EQ(StaminaOf(player), left);
}

class RoomOnFullDiskTest : public RoomLiveTest {
protected:
    void FillDisk() { _server.Store().RunScript("PRAGMA query_only = ON"); }
    void MakeRoom() { _server.Store().RunScript("PRAGMA query_only = OFF"); }

    // Does not wait for the reply, because it only comes when the room can begin or is given up.
    static void SendReady(Member& member)
    {
        member.Stream->Send(HubMessage{.MethodId = Hub::SendLiveStartDataAsync.Id,
                                       .Value = Hub::SendLiveStartDataAsync.Pack(StartRequest(member, 1))}
                                .Write());
    }
};

TEST_F(RoomOnFullDiskTest, TheLiveStartsOnlyWhenItCanBeStored)
{
    std::vector<Member> members = FourWhoHaveChosen(FreeRoom);
    const int before = RecordOf(members[0].Id)->Voltage.LastModifiedValue;
    FillDisk();
    for (Member& member : members)
        SendReady(member);
    Pass(TimeSpan::FromSeconds(5));
    EXPECT_THAT(members[0].Stream->Pushes(Push::OnBeginLive), IsEmpty());

    MakeRoom();
    Pass(TimeSpan::FromSeconds(2));
    for (Member& member : members) {
        EXPECT_THAT(member.Stream->Pushes(Push::OnBeginLive), SizeIs(1));
        Play(member);
    }
    EXPECT_EQ(RecordOf(members[0].Id)->Voltage.LastModifiedValue, before - 1)
        << "the live must cost its stamina only once";
}

TEST_F(RoomOnFullDiskTest, StaminaIsReturnedIfTheLiveCannotStart)
{
    std::vector<Member> members = FourWhoHaveChosen(BattleRoom);
    const int paid = RecordOf(members[0].Id)->Voltage.LastModifiedValue;
    FillDisk();
    for (int index = 0; index < 3; ++index)
        SendReady(members[index]);
    Pass(TimeSpan::FromSeconds(65));
    EXPECT_THAT(members[0].Stream->Pushes(Push::OnHandleError), ElementsAre(ApiStatusCode::TemporaryUnavailable));
    EXPECT_THAT(members[0].Stream->Pushes(Push::OnBeginLive), IsEmpty());

    MakeRoom();
    Pass(TimeSpan::FromSeconds(2));
    EXPECT_EQ(RecordOf(members[0].Id)->Voltage.LastModifiedValue, paid + 1);
}

TEST_F(RoomLiveTest, AFullPrivateRoomDoesNotStartByItself)
{
    std::vector<Member> members(1, NewMember());
    const std::string key = CreatePrivate(members[0]);
    for (int count = 1; count < 4; ++count)
        EnterPrivate(members.emplace_back(NewMember()), key);
    Pass(TimeSpan::FromMinutes(1));
    EXPECT_THAT(members[0].Stream->Pushes(Push::OnBeginMusicSelect), IsEmpty());
    members[0].Stream->Call(Hub::SendStartMultiPlayAsync);
    EXPECT_THAT(members[3].Stream->Pushes(Push::OnBeginMusicSelect), SizeIs(1));
}

TEST_F(RoomLiveTest, APlayerWhoStartsABattleLateIsRankedWithTheOthers)
{
    std::vector<Member> members = FourWhoHaveChosen(BattleRoom);
    for (int index = 0; index < 3; ++index)
        members[index].Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(members[index]));
    Pass(TimeSpan::FromSeconds(41));
    members[3].Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(members[3]));

    EXPECT_EQ(PlaceOf(members[0], 500), "對戰第 1 名");
    EXPECT_EQ(PlaceOf(members[3], 900), "對戰第 1 名");
    EXPECT_EQ(PlaceOf(members[1], 700), "對戰第 2 名");

    // After half a minute, the others no longer wait for the last player. They have looked at their results, and leave.
    Pass(TimeSpan::FromSeconds(31));
    for (const int index : {0, 1, 3})
        members[index].Stream->Disconnect();
    EXPECT_EQ(PlaceOf(members[2], 600), "對戰第 3 名");
}

TEST_F(RoomLiveTest, NewPlayersBeatResidentsOnlyByPlayingWell)
{
    const auto wins = [this](float share) {
        int count = 0;
        for (int battle = 0; battle < 30; ++battle) {
            Member player = NewMember();
            count += WinsAgainstResidents(player, share) ? 1 : 0;
        }
        return count;
    };
    EXPECT_GT(wins(1.3f), 0) << "a player with a perfect result and skills must win some battles";
    EXPECT_EQ(wins(0.5f), 0);
}

TEST_F(RoomLiveTest, EventBonusCardsDoNotGuaranteeABattleWin)
{
    constexpr int Bingo = 2, Battles = 40;
    const std::vector<int> favorites{512001, 524001, 531001, 543001};
    _server.RunCommand("clock " + EventMaster::Get(Bingo)->StartDate.AddHours(1).ToString("yyyy-MM-dd HH:mm"));
    int wins = 0;
    for (int battle = 0; battle < Battles; ++battle) {
        Member player = NewMember();
        AsUser(player.Id, [&](Call& call) {
            for (const int cardId : favorites)
                MakeUpCard(call, cardId, 1);
            MakeUpMainDeck(favorites);
        });
        wins += WinsAgainstResidents(player, 1.25f, Bingo) ? 1 : 0;
    }
    EXPECT_GT(wins, Battles / 3);
    EXPECT_LT(wins, Battles);
}

TEST_F(RoomLiveTest, MuchWeakerResidentsDoNotJoinABattle)
{
    for (int battle = 0; battle < 5; ++battle) {
        Member player = NewMember();
        _server.RunCommand(fmt::format("veteran {}", player.Id));
        EnterPublic(player, BattleRoom);
        Pass(TimeSpan::FromSeconds(12));
        const auto powerOf = [this](std::int64_t userId) {
            int power = 0;
            AsUser(userId, [&](Call&) { power = Player::GetMainDeckParameterDetail().Total; });
            return power;
        };
        for (const auto& [user] : player.Stream->Pushes(Push::OnJoin))
            EXPECT_GT(2 * powerOf(user.Id), powerOf(player.Id)) << user.Name;
        player.Stream->Disconnect();
    }
}

TEST_F(RoomLiveTest, ANewcomerCanBeatAResidentEvenInARoomWithAVeteran)
{
    Member veteran = NewMember(), newcomer = NewMember();
    _server.RunCommand("veteran 1");
    std::set<std::string> places;
    for (int battle = 0; battle < 30; ++battle) {
        EnterPublic(veteran, BattleRoom);
        EnterPublic(newcomer, BattleRoom);
        Pass(TimeSpan::FromSeconds(12));
        Choose({&veteran, &newcomer});
        for (const Member* member : {&veteran, &newcomer})
            member->Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(*member));
        Play(veteran, MostOf(veteran));
        places.insert(PlaceOf(newcomer, MostOf(newcomer)));
        veteran.Stream->Disconnect();
        newcomer.Stream->Disconnect();
    }
    EXPECT_THAT(places, testing::Contains("對戰第 3 名"));
}

TEST_F(RoomLiveTest, APrivateBattleRanksMembersWhoHaveAlreadyLeft)
{
    Member owner = NewMember();
    Member guest = NewMember();
    EnterPrivate(guest, CreatePrivate(owner, {.RoomId = BattleRoom}));
    owner.Stream->Call(Hub::SendStartMultiPlayAsync);
    Choose({&owner, &guest});
    owner.Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(owner));
    Pass(TimeSpan::FromSeconds(41));
    guest.Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(guest));

    Play(owner);
    Pass(TimeSpan::FromSeconds(31));
    owner.Stream->Disconnect();
    EXPECT_EQ(PlaceOf(guest, 1), "對戰第 4 名") << "the guest must also be behind two residents";
}

TEST_F(RoomLiveTest, OnlyTheOwnerCanStartAPrivateRoom)
{
    Member owner = NewMember();
    Member guest = NewMember();
    const std::string key = CreatePrivate(owner);
    EXPECT_THAT([&] { owner.Stream->Call(Hub::SendStartMultiPlayAsync); }, Refused()) << "alone";
    EnterPrivate(guest, key);
    EXPECT_THAT([&] { guest.Stream->Call(Hub::SendStartMultiPlayAsync); }, Refused());
    EXPECT_THAT([&] { guest.Stream->Call(Hub::OpenPrivateRoomToPublicAsync); }, Refused());

    for (std::size_t live = 1; live <= 2; ++live) {
        owner.Stream->Call(Hub::SendStartMultiPlayAsync);
        EXPECT_THAT(guest.Stream->Pushes(Push::OnBeginMusicSelect), SizeIs(live));
        Choose({&owner, &guest});
        for (const Member* member : {&owner, &guest})
            member->Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(*member));
        Play(owner);
        Play(guest);

        EXPECT_THAT(guest.Stream->Call(Hub::ReJoinPrivateRoomAsync), SizeIs(2));
        EXPECT_THAT([&] { owner.Stream->Call(Hub::SendStartMultiPlayAsync); }, Refused())
            << "the owner must not be able to start the next live before coming back from the results";
        const RoomUsers users = owner.Stream->Call(Hub::ReJoinPrivateRoomAsync);
        EXPECT_THAT(users, testing::Each(Field(&RoomUser::IsPlaying, false)));
    }

    owner.Stream->Call(Hub::OpenPrivateRoomToPublicAsync);
    EXPECT_THAT(guest.Stream->Pushes(Push::OnPrivateRoomOpened), SizeIs(1));
    Member stranger = NewMember();
    EnterPublic(stranger);
    EXPECT_EQ(std::get<0>(Last(owner, Push::OnJoin)).Id, stranger.Id);
}

TEST_F(RoomLiveTest, PrivateRoomsStayOpenWhileMembersViewResults)
{
    Member owner = NewMember(), guest = NewMember();
    EnterPrivate(guest, CreatePrivate(owner));
    owner.Stream->Call(Hub::SendStartMultiPlayAsync);
    Choose({&owner, &guest});
    for (const Member* member : {&owner, &guest})
        member->Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(*member));
    Play(owner);
    Play(guest);
    Pass(TimeSpan::FromMinutes(4));
    EXPECT_THAT(owner.Stream->Call(Hub::ReJoinPrivateRoomAsync), SizeIs(2));
    Pass(TimeSpan::FromMinutes(2.9));
    EXPECT_THAT(owner.Stream->Pushes(Push::OnLeave), testing::Not(testing::Contains(std::tuple(guest.Id))))
        << "the owner's early return must not remove the guest";
    Pass(TimeSpan::FromMinutes(0.2));
    EXPECT_THAT(owner.Stream->Pushes(Push::OnLeave), testing::Contains(std::tuple(guest.Id)))
        << "the guest must be removed after three minutes";
}

TEST_F(RoomLiveTest, AStrangerNeedNotWaitUntilOthersHaveSeenTheirResults)
{
    Member owner = NewMember(), guest = NewMember(), stranger = NewMember();
    EnterPrivate(guest, CreatePrivate(owner));
    owner.Stream->Call(Hub::OpenPrivateRoomToPublicAsync);
    Pass(TimeSpan::FromSeconds(62));
    Choose({&owner, &guest});
    for (const Member* member : {&owner, &guest})
        member->Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(*member));
    Play(owner);
    Play(guest);
    Pass(TimeSpan::FromMinutes(4));
    EnterPublic(stranger);
    Pass(TimeSpan::FromSeconds(12));
    EXPECT_THAT(stranger.Stream->Pushes(Push::OnBeginMusicSelect), SizeIs(1));
}

TEST_F(RoomLiveTest, AResidentTakesThePlaceOfAFriendWhoIsLate)
{
    Member owner = NewMember();
    Member guest = NewMember();
    Member late = NewMember();
    const std::string key = CreatePrivate(owner);
    EnterPrivate(guest, key);
    late.Device.Call(IMatchingService::JoinPrivateRoomAsync, key);
    owner.Stream->Call(Hub::SendStartMultiPlayAsync);
    EXPECT_THAT(guest.Stream->Pushes(Push::OnJoin), SizeIs(2));
}

TEST_F(RoomLiveTest, TheServerRefusesInvalidSongsAndCharts)
{
    Member player = NewMember();
    EnterPublic(player, BattleRoom);
    const int before = RecordOf(player.Id)->Voltage.LastModifiedValue;
    Pass(TimeSpan::FromSeconds(12));
    EXPECT_EQ(std::get<1>(Last(player, Push::OnBeginMusicSelect)).at(player.Id).LastModifiedValue, before - 1);

    const auto badRequest = Throws<Refusal>(Field(&Refusal::Code, ApiStatusCode::BadRequest));
    constexpr int Lesson = 1;
    for (const int musicId : {0, Lesson, 999999})
        EXPECT_THAT([&] { player.Stream->Call(Hub::SelectMusicAsync, musicId, false); }, badRequest);
    player.Stream->Call(Hub::SelectMusicAsync, OwnedSong(), false);
    Pass(TimeSpan::FromSeconds(20));
    for (const std::vector<int>& charts : {std::vector<int>(), {0}, {11}, {1100011, 1100011}})
        EXPECT_THAT([&] { player.Stream->Call(Hub::SelectDifficultyAsync, charts); }, badRequest);
}

TEST_F(RoomLiveTest, FiftyFinishedRoomsLeaveNoOpenRoomOrTimer)
{
    constexpr int Rooms = 50;
    std::vector<Member> members;
    for (int count = 0; count < Rooms * 4; ++count)
        EnterPublic(members.emplace_back(NewMember()));
    EXPECT_EQ(_server.OpenRooms().Count(), Rooms);
    Pass(TimeSpan::FromSeconds(2));
    for (const Member& member : members)
        member.Stream->Call(Hub::SelectMusicAsync, OwnedSong(), false);
    for (const Member& member : members)
        PickEasiest(member);
    for (const Member& member : members)
        member.Stream->Call(Hub::SendLiveStartDataAsync, StartRequest(member));
    for (Member& member : members)
        Play(member);
    for (const Member& member : members) {
        EXPECT_THAT(member.Stream->Pushes(Push::OnAllUserLiveEnded), SizeIs(1));
        member.Stream->Disconnect();
    }
    EXPECT_EQ(_server.OpenRooms().Count(), 0);
    Pass(TimeSpan::FromMinutes(20));
    EXPECT_EQ(JobsAhead(), 0) << "no timer must be left";
}

} // namespace
} // namespace Server
