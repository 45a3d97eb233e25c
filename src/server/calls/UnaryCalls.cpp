#include "server/calls/UnaryCalls.h"

#include "core/SteppedHeaders.h"
#include "core/Strings.h"
#include "server/GameServer.h"
#include "server/calls/RememberedReplies.h"
#include "server/calls/RequestLimits.h"
#include "server/calls/Sessions.h"

namespace Server {

using namespace Shared::Services;

namespace {

constexpr std::size_t KeptRecentCalls = 200;

std::string_view HeaderOf(const CallHead& head, std::string_view key)
{
    const auto found = head.Headers.find(key);
    return found == head.Headers.end() ? std::string_view() : found->second;
}

// If the data cannot be decrypted or read, refuses the call as a bad request. Only the log tells which of the two has
// failed; the client is not told.
template <class Reader> auto ReadOrRefuse(Reader read)
{
    try {
        return read();
    } catch (const std::exception&) {
        std::throw_with_nested(Refusal(ApiStatusCode::BadRequest, "The request cannot be read"));
    }
}

void FollowClientClock(GameServer& server, const CallHead& head)
{
    if (const auto ticks = ParseLong(HeaderOf(head, SteppedHeaders::Clock)); ticks && server.Settings().Developer)
        server.Clock().Follow(Date::FromTicks(*ticks));
}

void Admit(Call& call, Access who)
{
    const auto user = Sessions(call.Store()).Find(call.From().Request.Session.value_or(Bytes()), call.DeviceId());
    if (user)
        call.ActAs(*user);
    else if (who == Access::User)
        throw Refusal(user.error());
}

// Returns a text that is the same for all attempts of one call, and different for each new call. If the call has no
// request token, its encrypted header is used, because each new call encrypts its header with a new IV.
std::string CallIdentifier(const Routes::Route& route, const CallHead& head)
{
    const std::string_view token = route.UsesRequestToken ? HeaderOf(head, HeaderKeys::RequestToken) : "";
    return fmt::format("{} {}", head.Path, token.empty() ? HeaderOf(head, HeaderKeys::Base) : token);
}

// Runs the call's handler and returns the answer. If the call is a repeat, returns the first answer instead. Sets
// `userId` as soon as the caller is known, so that the log can name the user when the call fails later.
Answer Run(GameServer& server, const CallHead& head, ByteView body, std::optional<std::int64_t>& userId)
{
    const Cipher& cipher = server.NetworkCipher();
    const auto request = ReadOrRefuse([&] {
        const Bytes header = cipher.Decrypt(AsBytes(HeaderOf(head, HeaderKeys::Base)));
        RequestLimits::Check(header, RequestLimits::HeaderBytes);
        return Deserialize<RequestBase>(header);
    });
    Require(request.DeviceId.size() <= RequestLimits::DeviceIdBytes, ApiStatusCode::BadRequest);
    const auto found = server.Handlers().Methods.find(head.Path);
    if (found == server.Handlers().Methods.end())
        RefuseUnknownMethod(head.Path);
    const Routes::Route& route = found->second;

    Call call(server, {request, head.Host});
    Admit(call, route.Who);
    if (call.HasUser())
        userId = call.UserId();

    // The reply is remembered in case the client repeats the call. It is stored under the user, or under the device if
    // the call needs no session. During a login, for example, the server may not know the user yet.
    RememberedReplies replies(call.Store(), route.Who == Access::User ? fmt::format("user {}", call.UserId())
                                                                      : "device " + call.DeviceId());
    const std::string identifier = CallIdentifier(route, head);
    if (auto remembered = replies.Find(identifier))
        return std::move(*remembered);

    Answer answer{.Result = route.Handle(call, ReadOrRefuse([&] { return cipher.Decrypt(body); }))};
    answer.Header = call.Header();
    replies.Remember(identifier, answer);
    call.Commit();
    return answer;
}

void Stamp(GameServer& server, std::string_view path, ResponseBase& header)
{
    header.NowServerTime = server.Clock().Now();
    // A revision in a reply makes the client download new resources. The replies of the init server have no revision,
    // because the client first has to read from them where the resources are.
    if (!path.starts_with("IInitService/")) {
        header.Revision = server.Resources().Revision();
        header.Hash = server.Resources().Hash();
    }
}

void Note(GameServer& server, const std::string& path)
{
    auto& calls = server.RecentCalls();
    calls.push_back(path);
    if (calls.size() > KeptRecentCalls)
        calls.pop_front();
}

void AnswerWithFault(GameServer& server, std::shared_ptr<IncomingCall> call, ByteView body, const CallFault& fault)
{
    switch (fault.Kind) {
    case CallFault::Fail:
        return call->Finish({.Status = fault.Status, .Detail = fault.Detail});
    case CallFault::DropBefore:
        return call->ResetConnection();
    case CallFault::DropAfter:
        AnswerUnaryCall(server, call->Head(), body);
        return call->ResetConnection();
    case CallFault::Delay:
        CallReply reply = AnswerUnaryCall(server, call->Head(), body);
        if (!call->Head().Headers.contains(SteppedHeaders::Clock))
            return server.Settings().Schedule(fault.Seconds, [call, reply] { call->Finish(reply); });
        reply.Headers[SteppedHeaders::HoldBack] = fmt::to_string(fault.Seconds);
        return call->Finish(std::move(reply));
    }
}

} // namespace

CallReply AnswerUnaryCall(GameServer& server, const CallHead& head, ByteView body)
{
    std::optional<std::int64_t> userId;
    try {
        FollowClientClock(server, head);
        Answer answer = Run(server, head, body, userId);
        Stamp(server, head.Path, answer.Header);
        const Cipher& cipher = server.NetworkCipher();
        return {.Headers = {{HeaderKeys::Base, std::string(AsText(cipher.Encrypt(Serialize(answer.Header))))}},
                .Body = cipher.Encrypt(answer.Result)};
    } catch (...) {
        const Refusal refusal = CurrentRefusal(head.Path, userId);
        return {.Status = static_cast<int>(refusal.Code), .Detail = refusal.Detail};
    }
}

void ServeUnaryCall(GameServer& server, std::shared_ptr<IncomingCall> call)
{
    call->Read([&server, call](std::optional<Bytes> body) {
        if (!body)
            return call->Finish({.Status = static_cast<int>(ApiStatusCode::BadRequest)});
        Note(server, call->Head().Path);
        if (const auto fault = server.PlannedFaults().TakeForCall(call->Head().Path))
            AnswerWithFault(server, call, *body, *fault);
        else
            call->Finish(AnswerUnaryCall(server, call->Head(), *body));
    });
}

} // namespace Server
