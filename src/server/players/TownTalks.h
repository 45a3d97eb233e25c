#pragma once

namespace Shared::Services {
struct EpisodeResponse;
}

namespace Server {

class Call;

// Gives experience for a talk in the town to which the caller has listened for the first time: to the caller, and to
// the bands of the people who talk. Only levels that have changed go into the reply, because each of them makes a gauge
// appear on the map.
void LearnFromTalk(Call& call, int eventId, Shared::Services::EpisodeResponse& reply);

} // namespace Server
