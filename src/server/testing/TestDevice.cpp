#include "server/testing/TestDevice.h"

#include "core/Cipher.h"
#include "shared/Config.h"

namespace Server {

using namespace Shared::Services;

TestDevice::TestDevice(std::string deviceId, Sender send)
    : Request{.OS = OS::Android, .AppVersionString = "1.0.0", .DeviceId = std::move(deviceId)}, _send(std::move(send))
{
}

void TestDevice::Prepare(const MethodInfo& method, Bytes argument)
{
    _argument = std::move(argument);
    LastHead = {.Path = method.Path, .Host = "test.invalid:1"};
    LastHead.Headers[HeaderKeys::Base] = AsText(Orvel::Config::Instance().NetworkCipher().Encrypt(Serialize(Request)));
    if (method.Mark == UseRequestToken)
        LastHead.Headers[HeaderKeys::RequestToken] = ToBase64(SecureRandom(12));
}

Bytes TestDevice::Send()
{
    const Cipher cipher = Orvel::Config::Instance().NetworkCipher();
    const CallReply reply = _send(LastHead, cipher.Encrypt(_argument));
    if (reply.Status != 0)
        throw Refusal(static_cast<ApiStatusCode>(reply.Status), reply.Detail);

    LastReplyHeader = Deserialize<ResponseBase>(cipher.Decrypt(AsBytes(reply.Headers.at(HeaderKeys::Base))));
    if (LastReplyHeader.Session)
        Request.Session = LastReplyHeader.Session;
    return cipher.Decrypt(reply.Body.value());
}

} // namespace Server
