#pragma once

#include "engine/motion/TimelinePlayer.h"

namespace Orvel::Extensions::TimelinePlayerExtensions {

// Ends in the first frame after the player has stopped; at once when it is idle, for then no stop would come.
inline Task<> WaitFinishedAsync(Ref<TimelinePlayer> director, CancelToken token = {})
{
    return director->IsPlaying() || director->IsPaused() ? director->Finished(std::move(token)) : Task<>();
}

inline Task<> PlayAndWaitFinishedAsync(Ref<TimelinePlayer> director, CancelToken token = {})
{
    director->Play();
    return WaitFinishedAsync(director, std::move(token));
}

// To the timeline's end.
inline void Skip(Ref<TimelinePlayer> director)
{
    director->SetTime(director->Duration());
}

} // namespace Orvel::Extensions::TimelinePlayerExtensions
