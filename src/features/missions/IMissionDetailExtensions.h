#pragma once

#include "master/missions/IMissionDetail.h"

namespace Shared::Services {
class IMissionData;
}

// The part of the server's reply that names the challenge song. Some missions are about this song, which changes every
// week. Null for an achievement, because achievements are never about it.
using MissionData = std::shared_ptr<const Shared::Services::IMissionData>;

namespace IMissionDetailExtensions {

// Returns the description, in which the name of the challenge song replaces the placeholder for it.
std::string GetMissionDescription(const IMissionDetail& detail, const MissionData& data);

// Returns the link behind the mission's button. If it leads to the choice of songs, the mission's song and difficulty
// are added to it. Empty if the mission belongs to an event that cannot be played now, or if its challenge song is
// missing.
std::string GetJumpCommand(const IMissionDetail& detail, const MissionData& data);

} // namespace IMissionDetailExtensions
