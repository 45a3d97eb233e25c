#pragma once

#include "server/testing/ServiceTest.h"

namespace Server {

// The base of service tests in which one player calls the server. The player's user id is 1.
class OnePlayerTest : public ServiceTest {
protected:
    // Expects that the call is refused with this status, and that nothing has changed in the player's record.
    void ExpectRefused(Shared::Services::ApiStatusCode code, const auto& method, const auto&... arguments)
    {
        const auto before = RecordOf(1);
        EXPECT_EQ(_device.StatusOf(method, arguments...), code);
        EXPECT_TRUE(DeepEquals(*before, *RecordOf(1)));
    }

    TestDevice _device = NewPlayer();
};

} // namespace Server
