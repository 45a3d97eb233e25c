#pragma once

namespace Shared::Services {
struct EpisodeResponse;
}

namespace Server {

class Call;

// Whoever listens to people in the town for the first time learns something, and so do the bands of those people. Tells
// only the levels that have changed: each makes a gauge appear on the map.
void LearnFromTalk(Call& call, int eventId, Shared::Services::EpisodeResponse& reply);

} // namespace Server
