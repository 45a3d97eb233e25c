#include "server/rooms/HubConnection.h"

#include "core/Log.h"
#include "core/Places.h"
#include "core/testing/LogCapture.h"
#include "server/testing/ServiceTest.h"
#include "shared/streaminghub/IMultiLiveHub.h"

namespace Server {
namespace {

using namespace Shared::StreamingHub;
using Shared::Services::ApiStatusCode;
using testing::ElementsAre;
using testing::FieldsAre;

constexpr HubMethod<int(std::int64_t userId)> Enter{"Enter"};

// The handlers of a single room that everybody may enter.
Routes RoomRoutes()
{
    const auto members = std::make_shared<std::vector<std::shared_ptr<HubConnection>>>();
    Routes routes;
    routes.On(
        Enter,
        [members](Call& call, std::int64_t userId) {
            const auto connection = call.From().Connection;
            call.Later(2, [connection](Call&) { connection->Push(MultiLivePushes::OnPrivateRoomOpened); });
            Require(userId > 0, ApiStatusCode::PrivateRoomCannotJoin, "nobody");
            connection->UserId = userId;
            members->push_back(connection);
            return static_cast<int>(members->size());
        },
        Access::Anyone);
    routes.On(IMultiLiveHub::SendStampAsync, [members](Call& call, int stampId) {
        for (const auto& member : *members)
            member->Push(MultiLivePushes::OnReceiveStamp, call.UserId(), stampId);
    });
    routes.OnDisconnect([members](Call& call) {
        if (std::erase(*members, call.From().Connection) > 0)
            for (const auto& member : *members)
                member->Push(MultiLivePushes::OnLeave, call.UserId());
    });
    return routes;
}

class HubConnectionTest : public ServiceTest {
protected:
    HubConnectionTest() : ServiceTest(RoomRoutes(), Places::Temporary()) {}

    static auto RefusedWith(ApiStatusCode code)
    {
        return testing::Throws<Refusal>(testing::Field(&Refusal::Code, code));
    }
};

TEST_F(HubConnectionTest, RoomMembersReceiveEachOthersStampsAndDepartures)
{
    const auto first = ConnectToRooms();
    const auto second = ConnectToRooms();
    EXPECT_EQ(first->Call(Enter, 11), 1);
    EXPECT_EQ(second->Call(Enter, 22), 2);

    second->Call(IMultiLiveHub::SendStampAsync, 3);
    const std::size_t received = second->Received.size();
    second->Send(HubMessage{.MethodId = IMultiLiveHub::SendStampAsync.Id, .Value = Serialize(4)}.Write());
    EXPECT_EQ(second->Received.size(), received + 1)
        << "the sender must get its own stamp, but no reply to a message without an id";
    second->Disconnect();

    EXPECT_THAT(first->Pushes(MultiLivePushes::OnReceiveStamp), ElementsAre(FieldsAre(22, 3), FieldsAre(22, 4)));
    EXPECT_THAT(first->Pushes(MultiLivePushes::OnLeave), ElementsAre(FieldsAre(22)));
}

TEST_F(HubConnectionTest, AFailedCallLeavesTheStreamOpenAndSchedulesNothing)
{
    Log::SetSink([](LogLevel, std::string_view) {});
    const auto stream = ConnectToRooms();
    EXPECT_THAT([&] { stream->Call(IMultiLiveHub::SendStampAsync, 3); },
                RefusedWith(ApiStatusCode::UserSessionNotValid));
    EXPECT_THAT([&] { stream->Call(Enter, 0); }, RefusedWith(ApiStatusCode::PrivateRoomCannotJoin));
    EXPECT_THAT([&] { stream->Call(IMultiLiveHub::PingAsync); }, RefusedWith(UnknownMethod));

    stream->Call(Enter, 11);
    Pass(TimeSpan::FromSeconds(1));
    EXPECT_EQ(stream->Pushes(MultiLivePushes::OnPrivateRoomOpened).size(), 0u);
    Pass(TimeSpan::FromSeconds(1));
    EXPECT_EQ(stream->Pushes(MultiLivePushes::OnPrivateRoomOpened).size(), 1u);
}

TEST_F(HubConnectionTest, AnUnreadableMessageEndsTheStream)
{
    const LogCapture log(LogLevel::Warning);
    const auto stream = ConnectToRooms();
    stream->Send({0x93, 0x01});
    EXPECT_EQ(stream->EndStatus, 101);
    EXPECT_THAT(log.Lines(), ElementsAre(testing::HasSubstr("The data ends early")));
}

} // namespace
} // namespace Server
