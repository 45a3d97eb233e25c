#include "server/testing/TestStream.h"

#include "server/calls/Refusal.h"

namespace Server {

using Shared::StreamingHub::HubMessage;

Bytes TestStream::Exchange(std::int32_t methodId, Bytes argument)
{
    Send(HubMessage{++_lastMessageId, methodId, std::move(argument)}.Write());
    const auto reply = std::ranges::find(Received, std::optional(_lastMessageId), &HubMessage::MessageId);
    if (reply == Received.end())
        throw std::runtime_error("The room did not answer");
    if (reply->Error)
        throw Refusal(static_cast<Shared::Services::ApiStatusCode>(reply->Error->Status), reply->Error->Detail);
    return reply->Value;
}

void TestStream::Deliver(std::optional<Bytes> message)
{
    if (const auto onMessage = std::exchange(_onMessage, nullptr))
        onMessage(std::move(message));
}

void TestStream::Write(const Bytes& message)
{
    if (!EndStatus)
        Received.emplace_back().Read(message);
}

void TestStream::Finish(CallReply reply)
{
    EndStatus = EndStatus.value_or(reply.Status);
}

void TestStream::ResetConnection()
{
    constexpr int Unavailable = 14;
    Finish({.Status = Unavailable});
}

} // namespace Server
