#pragma once

#include "engine/motion/TimelinePlayer.h"

namespace Orvel::Extensions::TimelinePlayerExtensions {

// The task ends in the first frame after the player has stopped. When the player is neither playing nor paused, the
// task ends at once, because there is no stop to wait for.
inline Task<> WaitFinishedAsync(Ref<TimelinePlayer> director, CancelToken token = {})
{
    return director->IsPlaying() || director->IsPaused() ? director->Finished(std::move(token)) : Task<>();
}

inline Task<> PlayAndWaitFinishedAsync(Ref<TimelinePlayer> director, CancelToken token = {})
{
    director->Play();
    return WaitFinishedAsync(director, std::move(token));
}

inline void Skip(Ref<TimelinePlayer> director)
{
    director->SetTime(director->Duration());
}

} // namespace Orvel::Extensions::TimelinePlayerExtensions
