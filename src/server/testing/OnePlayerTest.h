#pragma once

#include "server/testing/ServiceTest.h"

namespace Server {

// For the tests of what one player asks of the server. Their user id is 1.
class OnePlayerTest : public ServiceTest {
protected:
    // With that status, and with nothing changed in the player's record.
    void ExpectRefused(Shared::Services::ApiStatusCode code, const auto& method, const auto&... arguments)
    {
        const auto before = RecordOf(1);
        EXPECT_EQ(_device.StatusOf(method, arguments...), code);
        EXPECT_TRUE(DeepEquals(*before, *RecordOf(1)));
    }

    TestDevice _device = NewPlayer();
};

} // namespace Server
