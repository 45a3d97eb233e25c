#pragma once

#include "master/music/MusicMixMaster.h"

namespace Engine {
class AudioPlayer;
}

// How one section of a mix passes into the next. TransitionStartTime of the ending song meets NextSongCuePoint of the
// next; at NextSongEndTime that one takes over.
class DJTransitionBase {
public:
    DJTransitionBase(const MusicMixMaster& prev, const MusicMixMaster& next) : _prevMixData(prev), _nextMixData(next) {}
    virtual ~DJTransitionBase() = default;

    // In seconds of the ending song.
    virtual float TransitionLength() const = 0;
    virtual float TransitionStartTime() const = 0;
    // In seconds of the next song.
    virtual float NextSongCuePoint() const = 0;
    float NextSongEndTime() const { return _nextMixData.StartTime; }

    // Sets both players for the moment at which the next song stands at `time`.
    void InvokeTransition(AudioPlayer& ending, AudioPlayer& next, float time) const;

protected:
    virtual void Blend(AudioPlayer& ending, AudioPlayer& next, float time) const = 0;

    MusicMixMaster _prevMixData;
    MusicMixMaster _nextMixData;
};

// The ending song thins out for a bar, and the next comes in on its last beat.
class CutInDJTransition : public DJTransitionBase {
public:
    using DJTransitionBase::DJTransitionBase;

    float TransitionLength() const override { return _prevMixData.EndDiffTimeByBeats(4); }
    float TransitionStartTime() const override { return _prevMixData.EndTime - TransitionLength(); }
    float NextSongCuePoint() const override { return _nextMixData.StartTime - TransitionLength(); }

protected:
    void Blend(AudioPlayer& ending, AudioPlayer& next, float time) const override;
    // From 0 to 1 over the last beat.
    float CutInProgress(float time) const;
};

// A cut-in for tempos that have nothing in common: the ending song dissolves into an echo.
class EchoCutInDJTransition final : public CutInDJTransition {
public:
    using CutInDJTransition::CutInDJTransition;

private:
    void Blend(AudioPlayer& ending, AudioPlayer& next, float time) const override;
};

// Both songs play together at one tempo, which glides from the first's to the second's.
class LongMixDJTransition final : public DJTransitionBase {
public:
    // With a rate of 0.5 two beats of the next song go on one of the ending song; with 2 it is the other way round.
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
