#pragma once

#include "engine/skeleton/SkeletonData.h"
#include "engine/streams/Event.h"

#include <deque>
#include <map>

namespace Engine {

class Skeleton;

// Which motions a figure plays. Tracks play side by side, and a higher one overwrites what a lower one moves.
class SkeletonTracks {
public:
    // With the track, each time one of its motions has played through.
    Event<int> OnComplete;

    // Forgets all motions and takes those of this figure from now on.
    void Reset(std::shared_ptr<const SkeletonData> data);

    // Both throw std::invalid_argument for an unknown motion, and change nothing then.
    void Set(int track, std::string_view motion, bool loops);
    // It begins that long after the motion before it has played through.
    void Add(int track, std::string_view motion, bool loops, float delay = 0);

    // Empty when the track plays nothing.
    std::string MotionOn(int track) const;

    void Advance(float seconds);
    void Pose(Skeleton& skeleton) const;

private:
    struct Entry {
        std::shared_ptr<const SkeletonMotion> motion;
        bool loops = false;
        float delay = 0;
    };

    struct Track {
        std::deque<Entry> entries; // the first one plays
        double seconds = 0;
        std::int64_t playThroughs = 0;
        double handOver = 0; // when the first one counts as played through for the second
    };

    Entry EntryOf(std::string_view motion, bool loops, float delay) const;
    static bool Advance(Track& track, float seconds);

    std::shared_ptr<const SkeletonData> _data;
    std::map<int, Track> _tracks;
};

} // namespace Engine
