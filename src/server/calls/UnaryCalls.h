#pragma once

#include "server/transport/IncomingCall.h"

#include <memory>

namespace Server {

class GameServer;

// Deciphers a call, finds its user, runs its handler or remembers what that said before, and enciphers the answer.
// Every failure comes back as a status.
CallReply AnswerUnaryCall(GameServer& server, const CallHead& head, ByteView body);

// The same for a call from the network, with the faults that the server was told to make.
void ServeUnaryCall(GameServer& server, std::shared_ptr<IncomingCall> call);

} // namespace Server
