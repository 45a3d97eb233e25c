#pragma once

#include "server/GameServer.h"
#include "server/testing/TestDevice.h"
#include "server/testing/TestStream.h"
#include "shared/services/UserResponse.h"

#include <gtest/gtest.h>

namespace Server {

// The base of tests that call services. It runs the whole server in this process, without sockets, with an empty
// database and the tables that the build has packed. The clock stands at StartTime until the test moves it.
class ServiceTest : public testing::Test {
protected:
    inline static const Date StartTime{2025, 4, 1, 12};

    ServiceTest();
    ServiceTest(Routes routes, std::filesystem::path resources);
    ~ServiceTest() override;

    TestDevice NewDevice();

    // Returns a device that has created an account and is logged in. The first account has user id 1, the next one 2,
    // and so on.
    TestDevice NewPlayer();

    // A device that has a session for this user, whether or not the user has any records.
    TestDevice DeviceOf(std::int64_t userId);

    std::shared_ptr<TestStream> ConnectToRooms();

    // Runs `work` in a call on behalf of this user, to read or change what is stored. Changes are saved.
    void AsUser(std::int64_t userId, const std::function<void(Call&)>& work);

    // GiveSupporter() gives this card to a user, and puts it into the second support place of the user's main deck. The
    // first support place stays empty.
    static constexpr int Supporter = 213001;
    void GiveSupporter(std::int64_t userId);

    // The user's record as it is stored.
    std::shared_ptr<Shared::Services::UserResponse> RecordOf(std::int64_t userId);

    // Sets what a mission asks for, so that a test does not depend on the number in the tables.
    static void SetGoal(int missionId, std::vector<int> goal);

    // The time from one turn of an event to its next turn. In between, all other events run, for a week each.
    static TimeSpan RoundOfEvents();

    // Moves the clock, and runs the jobs that become due on the way.
    void Pass(TimeSpan time);
    // How many jobs the server has scheduled that are not due yet.
    std::size_t JobsAhead() const { return _jobs.size(); }

    GameServer _server;

private:
    std::multimap<Date, std::function<void()>> _jobs;
    std::vector<std::shared_ptr<TestStream>> _streams;
    int _deviceCount = 0;
};

} // namespace Server
