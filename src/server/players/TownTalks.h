#pragma once

namespace Shared::Services {
struct EpisodeResponse;
}

namespace Server {

class Call;

// Call this when the caller has listened to a talk in the town for the first time. Gives experience to the caller and
// to the bands of the characters who talk. The reply lists only these bands, because the map shows a gauge for each
// band in the reply.
void LearnFromTalk(Call& call, int eventId, Shared::Services::EpisodeResponse& reply);

} // namespace Server
