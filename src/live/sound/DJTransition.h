#pragma once

#include "master/music/MusicMixMaster.h"

namespace Engine {
class AudioPlayer;
}

// The transition from one song of a mix, the ending song, to the next song. It begins when the ending song is at
// TransitionStartTime() and the next song at NextSongCuePoint(). It ends when the next song reaches NextSongEndTime().
class DJTransitionBase {
public:
    DJTransitionBase(const MusicMixMaster& prev, const MusicMixMaster& next) : _prevMixData(prev), _nextMixData(next) {}
    virtual ~DJTransitionBase() = default;

    // The duration of the transition, and the position in the ending song at which the transition begins. Both are in
    // seconds.
    virtual float TransitionLength() const = 0;
    virtual float TransitionStartTime() const = 0;
    // The positions in the next song, in seconds, at which the transition begins and ends. The transition leads up to
    // the part of the song that is played in the mix, so it ends at the StartTime of this part.
    virtual float NextSongCuePoint() const = 0;
    float NextSongEndTime() const { return _nextMixData.StartTime; }

    // Sets the volume, tempo and filters of both AudioPlayers. `time` is the current position in the next song, in
    // seconds. Call this function in each frame of the transition.
    void InvokeTransition(AudioPlayer& ending, AudioPlayer& next, float time) const;

protected:
    virtual void Blend(AudioPlayer& ending, AudioPlayer& next, float time) const = 0;

    MusicMixMaster _prevMixData;
    MusicMixMaster _nextMixData;
};

// A cut from one song to the next. The ending song plays for one more bar without its low notes, and the next song
// comes in on the last beat of this bar.
class CutInDJTransition : public DJTransitionBase {
public:
    using DJTransitionBase::DJTransitionBase;

    float TransitionLength() const override { return _prevMixData.EndDiffTimeByBeats(4); }
    float TransitionStartTime() const override { return _prevMixData.EndTime - TransitionLength(); }
    float NextSongCuePoint() const override { return _nextMixData.StartTime - TransitionLength(); }

protected:
    void Blend(AudioPlayer& ending, AudioPlayer& next, float time) const override;
    // How much of the transition's last beat has passed, from 0 to 1.
    float CutInProgress(float time) const;
};

// A cut between songs whose tempos do not fit together, or whose parts must not overlap. The ending song fades into an
// echo.
class EchoCutInDJTransition final : public CutInDJTransition {
public:
    using CutInDJTransition::CutInDJTransition;

private:
    void Blend(AudioPlayer& ending, AudioPlayer& next, float time) const override;
};

// A transition in which both songs play at the same tempo. The tempo changes gradually from that of the ending song to
// that of the next.
class LongMixDJTransition final : public DJTransitionBase {
public:
    // `transitionBeats` is the length of the transition in beats of the next song. `bpmRate` is the number of beats
    // that the ending song plays during one beat of the next song: 1 if both songs have similar tempos, 0.5 if the next
    // song is about twice as fast, and 2 if it is about half as fast. The tempos are adjusted so that the beats match
    // exactly.
    LongMixDJTransition(const MusicMixMaster& prev, const MusicMixMaster& next, int transitionBeats, float bpmRate);

    float TransitionLength() const override;
    float TransitionStartTime() const override;
    float NextSongCuePoint() const override;

private:
    void Blend(AudioPlayer& ending, AudioPlayer& next, float time) const override;

    int _transitionBeats;
    int _prevTransitionBeats;
    float _nextSongBpm;
};
