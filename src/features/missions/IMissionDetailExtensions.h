#pragma once

#include "master/missions/IMissionDetail.h"

namespace Shared::Services {
class IMissionData;
}

// Null for an achievement, which needs none.
using MissionData = std::shared_ptr<const Shared::Services::IMissionData>;

namespace IMissionDetailExtensions {

// With the name of the challenge song in its place.
std::string GetMissionDescription(const IMissionDetail& detail, const MissionData& data);

// The link of its button, with the song and the difficulty where it leads to the choice of songs. Empty for what
// belongs to an event that is not played now, and for a challenge without a song.
std::string GetJumpCommand(const IMissionDetail& detail, const MissionData& data);

} // namespace IMissionDetailExtensions
