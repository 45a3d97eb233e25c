#pragma once

#include "engine/skeleton/SkeletonData.h"
#include "engine/streams/Event.h"

#include <deque>
#include <map>

namespace Engine {

class Skeleton;

// Plays the motions of a figure. Several tracks play at the same time. Where two of them change the same property of a
// bone, or the same slot, the one with the higher number wins.
class SkeletonTracks {
public:
    // Raised with the track's number when a motion has been played to its end, and at the end of every round of a
    // looping motion.
    Event<int> OnComplete;

    // Stops all motions. From now on, Set() and Add() take their motions from this data.
    void Reset(std::shared_ptr<const SkeletonData> data);

    // Plays the motion at once. The present motion of the track and those that wait there are removed. Set() and Add()
    // throw std::invalid_argument for an unknown motion, and then change nothing.
    void Set(int track, std::string_view motion, bool loops);
    // Plays the motion `delay` seconds after the end of all others on this track, or at once if the track has never
    // been used. If one of the others loops, it ends with its current round.
    void Add(int track, std::string_view motion, bool loops, float delay = 0);

    // Empty if nothing has been played on this track. A motion that has ended stays there until another one follows.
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
        std::deque<Entry> entries; // the first one is playing, the others wait
        double seconds = 0;
        std::int64_t playThroughs = 0;
        // Used while a second entry waits. When `seconds` reaches this value, the first entry has ended, and the delay
        // of the second one begins.
        double handOver = 0;
    };

    Entry EntryOf(std::string_view motion, bool loops, float delay) const;
    static bool Advance(Track& track, float seconds);

    std::shared_ptr<const SkeletonData> _data;
    std::map<int, Track> _tracks;
};

} // namespace Engine
