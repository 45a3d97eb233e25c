#include "engine/skeleton/SkeletonTracks.h"

#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/skeleton/Skeleton.h"

namespace Engine {

void SkeletonTracks::Reset(std::shared_ptr<const SkeletonData> data)
{
    _data = std::move(data);
    _tracks.clear();
}

void SkeletonTracks::Set(int track, std::string_view motion, bool loops)
{
    _tracks[track] = {{EntryOf(motion, loops, 0)}};
}

void SkeletonTracks::Add(int trackNumber, std::string_view motion, bool loops, float delay)
{
    if (!_tracks.contains(trackNumber))
        return Set(trackNumber, motion, loops);

    Track& track = _tracks.at(trackNumber);
    track.entries.push_back(EntryOf(motion, loops, delay));
    if (track.entries.size() == 2) {
        const Entry& playing = track.entries.front();
        const double rounds = playing.loops ? static_cast<double>(track.playThroughs + 1) : 1;
        track.handOver = std::max(track.seconds, rounds * playing.motion->seconds);
    }
}

std::string SkeletonTracks::MotionOn(int track) const
{
    return _tracks.contains(track) ? _tracks.at(track).entries.front().motion->name : "";
}

void SkeletonTracks::Advance(float seconds)
{
    // OnComplete is raised only after the loop, because a listener may set other motions and so change _tracks.
    std::vector<int> completed;
    for (auto& [number, track] : _tracks)
        if (Advance(track, seconds))
            completed.push_back(number);
    for (const int number : completed)
        OnComplete.Invoke(number);
}

bool SkeletonTracks::Advance(Track& track, float seconds)
{
    track.seconds += seconds;
    const double reached = track.seconds + Clock::Tolerance;
    const Entry& playing = track.entries.front();
    const float length = playing.motion->seconds;
    const auto rounds = length > 0 ? Truncate<std::int64_t>(reached / length) : track.playThroughs + 1;
    const std::int64_t playThroughs = playing.loops ? rounds : std::min<std::int64_t>(rounds, 1);
    const bool hasCompleted = std::exchange(track.playThroughs, playThroughs) < playThroughs;

    if (track.entries.size() > 1 && reached >= track.handOver + track.entries[1].delay) {
        track.entries.pop_front();
        track.seconds = std::max(0.0, track.seconds - track.handOver - track.entries.front().delay);
        track.playThroughs = 0;
        track.handOver = track.entries.front().motion->seconds;
    }
    return hasCompleted;
}

void SkeletonTracks::Pose(Skeleton& skeleton) const
{
    skeleton.SetToSetupPose();
    for (const auto& [number, track] : _tracks) {
        const auto& [motion, loops, delay] = track.entries.front();
        const double seconds = loops && motion->seconds > 0 ? std::fmod(track.seconds, motion->seconds) : track.seconds;
        skeleton.Apply(*motion, static_cast<float>(seconds));
    }
}

SkeletonTracks::Entry SkeletonTracks::EntryOf(std::string_view motion, bool loops, float delay) const
{
    if (!_data)
        throw std::logic_error(fmt::format("The motion '{}' cannot be played before the figure is loaded", motion));
    return {_data->MotionNamed(motion), loops, delay};
}

} // namespace Engine
