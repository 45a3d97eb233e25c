#pragma once

namespace Shared::Services {
struct EpisodeResponse;
}

namespace Server {

class Call;

// Gives experience when the caller has listened to a talk in the town for the first time. The caller gets some, and so
// do the bands of the characters who talk. Only levels that got experience go into the reply, because the map shows a
// gauge for each of them.
void LearnFromTalk(Call& call, int eventId, Shared::Services::EpisodeResponse& reply);

} // namespace Server
