#include "server/testing/ServiceTest.h"

#include "master/events/EventMaster.h"
#include "master/missions/MissionMaster.h"
#include "master/testing/FillTable.h"
#include "server/calls/UnaryCalls.h"
#include "server/rooms/HubConnection.h"
#include "shared/Player.h"
#include "shared/api/ILoginService.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/resources/PublishedRevision.h"

namespace Server {

ServiceTest::ServiceTest()
    : ServiceTest(Service::RoutesOfAll(), Orvel::AssetManagement::PublishedRevision::TestFolder())
{
}

ServiceTest::ServiceTest(Routes routes, std::filesystem::path resources)
    : _server({.DatabaseFile = ":memory:",
               .Resources = std::move(resources),
               .WebAddress = "https://test.invalid:2",
               .Schedule = [this](double seconds,
                                  auto job) { _jobs.emplace(_server.Clock().Now().AddSeconds(seconds), job); }},
              std::move(routes))
{
    _server.Clock().Follow(StartTime - ServerClock::RegionOffset);
    // Every call to the server sets the device clock. Tables can be read before the first call, so the clock shows
    // StartTime until then, and not the machine's date.
    DateTimeHelper::SetDeviceClock([] { return StartTime; });
}

ServiceTest::~ServiceTest()
{
    for (const auto& stream : _streams)
        stream->Disconnect();
}

TestDevice ServiceTest::NewDevice()
{
    return {fmt::format("device-{}", ++_deviceCount),
            [this](const CallHead& head, const Bytes& body) { return AnswerUnaryCall(_server, head, body); }};
}

TestDevice ServiceTest::NewPlayer()
{
    TestDevice device = NewDevice();
    device.Call(Shared::Services::ILoginService::CreateUserAndLoginAsync, {}, "");
    return device;
}

TestDevice ServiceTest::DeviceOf(std::int64_t userId)
{
    TestDevice device = NewDevice();
    Call call(_server, {device.Request});
    call.SignIn(userId);
    call.Commit();
    device.Request.Session = call.Header().Session;
    return device;
}

std::shared_ptr<TestStream> ServiceTest::ConnectToRooms()
{
    HubConnection::Serve(_server, _streams.emplace_back(std::make_shared<TestStream>()));
    return _streams.back();
}

void ServiceTest::AsUser(std::int64_t userId, const std::function<void(Call&)>& work)
{
    Call call(_server);
    call.ActAs(userId);
    work(call);
    call.Commit();
}

void ServiceTest::GiveSupporter(std::int64_t userId)
{
    _server.RunCommand(fmt::format("give {} Card {}", userId, Supporter));
    AsUser(userId, [](Call&) {
        auto& slots = Player::Data->UserDecks.at(Player::Data->MainDeckId).CardIds;
        slots.insert(slots.end(), {0, Supporter});
    });
}

std::shared_ptr<Shared::Services::UserResponse> ServiceTest::RecordOf(std::int64_t userId)
{
    return StoredRecords(_server.Store()).Get<Shared::Services::UserResponse>(userId);
}

void ServiceTest::SetGoal(int missionId, std::vector<int> goal)
{
    EditTable<MissionDetailMaster>([&](auto& missions) {
        std::ranges::find(missions, missionId, &MissionDetailMaster::Id)->ConditionValues = goal;
    });
}

TimeSpan ServiceTest::RoundOfEvents()
{
    return TimeSpan::FromDays(7 * static_cast<int>(EventMaster::GetList().size()));
}

void ServiceTest::Pass(TimeSpan time)
{
    const Date end = _server.Clock().Now() + time;
    while (!_jobs.empty() && _jobs.begin()->first <= end) {
        const auto due = _jobs.extract(_jobs.begin());
        _server.Clock().PassUntil(due.key());
        due.mapped()();
    }
    _server.Clock().PassUntil(end);
}

} // namespace Server
