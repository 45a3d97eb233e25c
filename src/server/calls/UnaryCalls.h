#pragma once

#include "server/transport/IncomingCall.h"

#include <memory>

namespace Server {

class GameServer;

// Answers a call: decrypts it, finds its user, runs its handler and encrypts the answer. If the call is a repeat, its
// handler does not run, and the first answer is sent again. A failure is not thrown, but returned as a status.
CallReply AnswerUnaryCall(GameServer& server, const CallHead& head, ByteView body);

// Answers a call from the network with AnswerUnaryCall(). If the console has ordered a fault for this call, such as a
// delay, this function causes the fault.
void ServeUnaryCall(GameServer& server, std::shared_ptr<IncomingCall> call);

} // namespace Server
