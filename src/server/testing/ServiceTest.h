#pragma once

#include "server/GameServer.h"
#include "server/testing/TestDevice.h"
#include "server/testing/TestStream.h"
#include "shared/services/UserResponse.h"

#include <gtest/gtest.h>

namespace Server {

// For the tests of services: the whole server in this process, without sockets, with an empty database, the build's
// tables, and a clock that stands at StartTime until it is moved.
class ServiceTest : public testing::Test {
protected:
    inline static const Date StartTime{2025, 4, 1, 12};

    ServiceTest();
    ServiceTest(Routes routes, std::filesystem::path resources);
    ~ServiceTest() override;

    TestDevice NewDevice();

    // A device that has made an account and is logged in. The first one's user id is 1, and so on.
    TestDevice NewPlayer();

    // A device that has a session for this user, whether or not the user has any records.
    TestDevice DeviceOf(std::int64_t userId);

    std::shared_ptr<TestStream> ConnectToRooms();

    // Looks at what is stored, or changes it, in a call of the test's own.
    void AsUser(std::int64_t userId, const std::function<void(Call&)>& work);

    // A support member for the main deck, behind an empty slot.
    static constexpr int Supporter = 213001;
    void GiveSupporter(std::int64_t userId);

    // The user's record as it is stored.
    std::shared_ptr<Shared::Services::UserResponse> RecordOf(std::int64_t userId);

    // Of a mission, whatever the tables ask for.
    static void SetGoal(int missionId, std::vector<int> goal);

    // From one turn of an event to its next: each has a week.
    static TimeSpan RoundOfEvents();

    // Moves the clock, and runs the jobs that become due on the way.
    void Pass(TimeSpan time);
    // That wait for their time.
    std::size_t JobsAhead() const { return _jobs.size(); }

    GameServer _server;

private:
    std::multimap<Date, std::function<void()>> _jobs;
    std::vector<std::shared_ptr<TestStream>> _streams;
    int _deviceCount = 0;
};

} // namespace Server
