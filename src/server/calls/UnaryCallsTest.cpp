#include "server/calls/UnaryCalls.h"

#include "core/Files.h"
#include "core/Log.h"
#include "core/Places.h"
#include "core/SteppedHeaders.h"
#include "server/testing/ServiceTest.h"
#include "shared/Player.h"
#include "shared/api/IInitService.h"
#include "shared/api/ISystemService.h"
#include "shared/helpers/DateTimeHelper.h"

namespace Server {
namespace {

using namespace Shared::Services;
using enum ApiStatusCode;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::StartsWith;

// A small service for these tests. The record of each user has a counter. Each change of the counter adds a row to the
// table `changes`.
struct ICountService {
    static constexpr Method<std::string()> CreateUser{"ICountService/CreateUser"};
    static constexpr Method<void(std::int64_t)> Login{"ICountService/Login"};
    static constexpr Method<int(int)> Add{"ICountService/Add"};
    static constexpr Method<int(int)> AddWithToken{"ICountService/AddWithToken", UseRequestToken};
    static constexpr Method<void(std::string, int)> AddAndFail{"ICountService/AddAndFail"};
    static constexpr Method<Date(int)> ClearMissions{"ICountService/ClearMissions"};
    static constexpr Method<void()> Unhandled{"ICountService/Unhandled"};
};

int Add(Call& call, int amount)
{
    call.Store().Run("INSERT INTO changes VALUES (?)", {amount});
    return Player::Data->MainDeckId += amount;
}

Routes CountRoutes()
{
    Routes routes = Service::RoutesOfAll();
    routes.Tables("CREATE TABLE changes (amount INTEGER); CREATE TABLE counted_users (id INTEGER PRIMARY KEY)");
    routes.On(
        ICountService::CreateUser,
        [](Call& call) {
            call.SignIn(call.Store().Insert("INSERT INTO counted_users DEFAULT VALUES"));
            return fmt::format("secret-token-{}", call.UserId());
        },
        Access::Anyone);
    routes.On(ICountService::Login, [](Call& call, std::int64_t user) { call.SignIn(user); }, Access::Anyone);
    routes.On(ICountService::Add, Add);
    routes.On(ICountService::AddWithToken, Add);
    routes.On(ICountService::AddAndFail, [](Call& call, const std::string& how, int amount) {
        Add(call, amount);
        Require(how != "refuse", LimitExceed);
        if (how == "refuse and keep")
            call.RefuseKeepingChanges(TransferCodeNotFound);
        throw std::runtime_error("a fault of ours");
    });
    routes.On(ICountService::ClearMissions, [](Call& call, int count) {
        for (int index = 0; index < count; ++index) {
            call.AnnounceMission(100'000 + index * 7919);
            call.AnnounceAchievement(200'000 + index * 7907);
        }
        call.AnnounceStockReset(701, 0);
        return DateTimeHelper::Now();
    });
    return routes;
}

class UnaryCallsTest : public ServiceTest {
protected:
    UnaryCallsTest() : ServiceTest(CountRoutes(), Places::Temporary())
    {
        Log::SetLevel(LogLevel::Warning);
        Log::SetSink([this](LogLevel, std::string_view line) { _log += line; });
    }
    ~UnaryCallsTest() override { Log::SetSink({}); }

    int Count(Sql sql) { return _server.Store().Find<int>(sql).value(); }

    std::string _log;
};

TEST_F(UnaryCallsTest, EachUsersCallsChangeOnlyTheirOwnData)
{
    auto first = DeviceOf(1);
    auto second = DeviceOf(2);
    EXPECT_EQ(first.Call(ICountService::Add, 5), 5);
    EXPECT_EQ(second.Call(ICountService::Add, 1), 1);
    EXPECT_EQ(first.Call(ICountService::Add, 5), 10);
    EXPECT_FALSE(first.LastReplyHeader.Session);
    EXPECT_EQ(Player::Data, nullptr);
}

TEST_F(UnaryCallsTest, OversizedRequestsAreRefusedEvenIfCompressed)
{
    auto device = NewDevice();
    EXPECT_EQ(device.StatusOf(ISystemService::GetRedirectUrlAsync, std::string(60'000, 'a')), TestDevice::Accepted);
    EXPECT_EQ(device.StatusOf(ISystemService::GetRedirectUrlAsync, std::string(70'000, 'a')), BadRequest);
    device.Request.DeviceId = std::string(200, 'a');
    EXPECT_EQ(device.StatusOf(ISystemService::PingAsync), BadRequest);
    device.Request = {.AppVersionString = std::string(10'000, 'a'), .DeviceId = "phone"};
    EXPECT_EQ(device.StatusOf(ISystemService::PingAsync), BadRequest);

    for (int count = 0; count < 520; ++count)
        NewDevice().Call(ISystemService::PingAsync);
    EXPECT_EQ(Count("SELECT count(*) FROM replies"), 500);
}

TEST_F(UnaryCallsTest, AnInvalidSessionIsRefusedWithItsReason)
{
    auto stranger = NewDevice();
    auto forger = NewDevice();
    forger.Request.Session = Bytes(32, 7);
    auto thief = NewDevice();
    thief.Request.Session = DeviceOf(1).Request.Session;
    auto formerPhone = DeviceOf(2);
    NewDevice().Call(ICountService::Login, 2);
    auto phone = DeviceOf(3);
    auto formerRun = phone;
    phone.Call(ICountService::Login, 3);

    const std::pair<TestDevice*, ApiStatusCode> cases[] = {
        {&stranger, UserSessionNotValid},     {&forger, UserSessionNotValid},   {&thief, UserSessionNotValid},
        {&formerPhone, AnotherDeviceLogined}, {&formerRun, UserSessionExpired}, {&phone, TestDevice::Accepted},
    };
    for (const auto& [device, status] : cases) {
        SCOPED_TRACE(device->Request.DeviceId);
        EXPECT_EQ(device->StatusOf(ICountService::Add, 1), status);
        EXPECT_EQ(device->StatusOf(ISystemService::PingAsync), TestDevice::Accepted);
    }
    EXPECT_EQ(Count("SELECT count(*) FROM changes"), 1);
}

TEST_F(UnaryCallsTest, AFailedCallChangesNothingUnlessItAsksToKeepItsChanges)
{
    auto device = DeviceOf(1);
    EXPECT_EQ(device.StatusOf(ICountService::AddAndFail, "refuse", 1), LimitExceed);
    EXPECT_THAT(_log,
                StartsWith("ICountService/AddAndFail by user 1: Refused with LimitExceed in UnaryCallsTest.cpp:"));
    EXPECT_EQ(device.StatusOf(ICountService::AddAndFail, "throw", 10), InternalError);
    EXPECT_THAT(_log, HasSubstr("a fault of ours"));
    EXPECT_EQ(device.StatusOf(ICountService::AddAndFail, "refuse and keep", 100), TransferCodeNotFound);

    EXPECT_EQ(device.Call(ICountService::Add, 0), 100);
    EXPECT_EQ(Count("SELECT sum(amount) FROM changes"), 100);
}

TEST_F(UnaryCallsTest, AMethodWithoutAHandlerIsNamedInTheLog)
{
    EXPECT_EQ(DeviceOf(1).StatusOf(ICountService::Unhandled), UnknownMethod);
    EXPECT_THAT(_log, HasSubstr("ICountService/Unhandled has no handler"));
}

TEST_F(UnaryCallsTest, AnUnreadableRequestIsRefused)
{
    auto device = DeviceOf(1);
    device.Call(ISystemService::PingAsync);
    const Cipher& cipher = _server.NetworkCipher();
    const CallHeaders good = device.LastHead.Headers;
    const Bytes five = cipher.Encrypt(Serialize(5));

    const std::pair<CallHeaders, Bytes> cases[] = {
        {{}, five},
        {{{HeaderKeys::Base, std::string(32, 'x')}}, five},
        {{{HeaderKeys::Base, std::string(AsText(five))}}, five},
        {good, Serialize(5)},
        {good, cipher.Encrypt(Serialize(std::string("five")))},
    };
    for (const auto& [headers, body] : cases)
        EXPECT_EQ(AnswerUnaryCall(_server, {ICountService::Add.Path, "", headers}, body).Status, 101);
    EXPECT_THAT(_log, HasSubstr("damaged, or was encrypted with another key"));
    EXPECT_EQ(AnswerUnaryCall(_server, {ICountService::Add.Path, "", good}, five).Status, 0);
}

TEST_F(UnaryCallsTest, ARepeatedCallGetsTheFirstAnswer)
{
    auto device = DeviceOf(1);
    EXPECT_EQ(device.Call(ICountService::Add, 5), 5);
    Pass(TimeSpan::FromMinutes(1));
    EXPECT_EQ(device.Repeat(ICountService::Add), 5);
    EXPECT_EQ(device.LastReplyHeader.NowServerTime, StartTime.AddMinutes(1));
    EXPECT_EQ(device.Call(ICountService::Add, 5), 10);
}

TEST_F(UnaryCallsTest, ACallCountsAsRepeatedIfUserAndRequestTokenAreTheSame)
{
    auto device = DeviceOf(1);
    EXPECT_EQ(device.Call(ICountService::AddWithToken, 5), 5);
    const std::string token = device.LastHead.Headers.at(HeaderKeys::RequestToken);

    const auto addWithThatToken = [&](TestDevice& caller, int amount) {
        caller.Call(ICountService::AddWithToken, amount);
        caller.LastHead.Headers[HeaderKeys::RequestToken] = token;
        return caller.Repeat(ICountService::AddWithToken);
    };
    auto other = DeviceOf(2);
    EXPECT_EQ(addWithThatToken(device, 1), 5);
    EXPECT_EQ(addWithThatToken(other, 1), 2);
}

TEST_F(UnaryCallsTest, ARepeatedSignUpCreatesOnlyOneAccount)
{
    auto device = NewDevice();
    const std::string token = device.Call(ICountService::CreateUser);
    const Bytes session = device.Request.Session.value();
    EXPECT_EQ(device.Repeat(ICountService::CreateUser), token);
    EXPECT_EQ(device.LastReplyHeader.Session, session);
    EXPECT_EQ(Count("SELECT count(*) FROM counted_users"), 1);
    EXPECT_EQ(device.Call(ICountService::Add, 1), 1);

    for (const auto& [stored] :
         _server.Store().Select<Bytes>("SELECT answer FROM replies UNION SELECT hash FROM sessions")) {
        EXPECT_FALSE(AsText(stored).contains(token));
        EXPECT_FALSE(AsText(stored).contains(AsText(session)));
    }
}

TEST_F(UnaryCallsTest, OldRepliesAreDeletedFromTheDatabase)
{
    auto device = DeviceOf(1);
    for (int count = 0; count < 50; ++count)
        device.Call(ICountService::Add, 1);
    EXPECT_LT(Count("SELECT count(*) FROM replies"), 20);
    EXPECT_EQ(device.Repeat(ICountService::Add), 50);
}

TEST_F(UnaryCallsTest, AReplyListsOnlyMissionsThatItsCallHasCleared)
{
    auto device = DeviceOf(1);
    EXPECT_EQ(device.Call(ICountService::ClearMissions, 1), StartTime);
    EXPECT_THAT(device.LastReplyHeader.ClearedMissions, ElementsAre(100'000));
    EXPECT_THAT(device.LastReplyHeader.ClearedAchievements, ElementsAre(200'000));
    EXPECT_TRUE(device.LastReplyHeader.ResetStocks.contains(701));

    device.Call(ISystemService::PingAsync);
    EXPECT_THAT(device.LastReplyHeader.ClearedMissions, ElementsAre());

    device.Call(ICountService::ClearMissions, 5000);
    EXPECT_LT(ToBase64(Serialize(device.LastReplyHeader)).size(), 6000u);
}

TEST_F(UnaryCallsTest, MainServerRepliesNameTheCurrentRevision)
{
    auto device = NewDevice();
    for (const auto& [revision, hash] : {std::pair(7u, "abc"), std::pair(8u, "def")}) {
        WriteTextFile(Places::Temporary() / "current", fmt::format("{} {}\n", revision, hash));
        device.Call(ISystemService::PingAsync);
        EXPECT_EQ(device.LastReplyHeader.Revision, revision);
        EXPECT_EQ(device.LastReplyHeader.Hash, hash);
    }
    device.Call(IInitService::InitializeAsync, {});
    EXPECT_EQ(device.LastReplyHeader.Revision, 0u);
}

TEST_F(UnaryCallsTest, OnlyADevelopersServerTakesItsDateFromTheClient)
{
    auto device = NewDevice();
    for (const bool developer : {false, true}) {
        _server.Settings().Developer = developer;
        device.Call(ISystemService::PingAsync);
        device.LastHead.Headers[SteppedHeaders::Clock] = fmt::to_string(Date(2031, 1, 1, 20).Ticks());
        device.Repeat(ISystemService::PingAsync);
        EXPECT_EQ(device.LastReplyHeader.NowServerTime, developer ? Date(2031, 1, 2, 4) : StartTime);
    }
}

} // namespace
} // namespace Server
