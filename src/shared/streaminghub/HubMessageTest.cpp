#include "shared/streaminghub/IMultiLiveHub.h"

namespace Shared::StreamingHub {
namespace {

TEST(HubMessageTest, EveryKindOfMessageIsWrittenAndReadCorrectly)
{
    using Hub = IMultiLiveHub;
    const std::pair<HubMessage, const char*> cases[] = {
        {{1, Hub::SelectMusicAsync.Id, Hub::SelectMusicAsync.Pack(5, true)},
         "93 01 CE09C488B0 92 D46203 C600000004 30 92 05 C3"},
        {{2, Hub::SendStampAsync.Id, Hub::SendStampAsync.Pack(3)}, "93 02 CE694F5442 03"},
        {{3, Hub::ReJoinPrivateRoomAsync.Id, Hub::ReJoinPrivateRoomAsync.Pack()},
         "93 03 D28E3290B0 92 D46201 C600000002 10 C0"},
        {{.MethodId = MultiLivePushes::OnLeave.Id, .Value = MultiLivePushes::OnLeave.Pack(9)}, "92 CE1FBBEEEF 09"},
        {{.MessageId = 7, .Error = HubMessage::Failure{1002, "no"}}, "94 07 CD03EA A26E6F C0"},
    };
    for (const auto& [message, hex] : cases) {
        const Bytes bytes = FromHex(hex).value();
        EXPECT_EQ(ToHex(message.Write()), ToHex(bytes));
        HubMessage read;
        read.Read(bytes);
        EXPECT_EQ(read.Write(), bytes) << hex;
    }
}

} // namespace
} // namespace Shared::StreamingHub
