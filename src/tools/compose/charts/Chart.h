#pragma once

#include "shared/logic/LiveTypes.h"
#include "tools/compose/score/Song.h"

// What the two thumbs do during a song. content/sound/CHARTS.md explains the terms.
namespace Compose {

// The lanes are numbered from left to right: the left turntable, the five keys, and the right turntable. The fader lies
// below the keys, and uses their lanes.
inline constexpr int LeftRecord = 0;
inline constexpr int FirstKey = 1;
inline constexpr int CentreKey = 3;
inline constexpr int LastKey = 5;
inline constexpr int RightRecord = 6;

// Two times count as equal if they differ by less than this.
inline constexpr double SecondsTolerance = 1e-4;

enum class Thumb { Left, Right };

// NoteData::EffectType contains these values. Gate and the effects after it are rhythmic.
enum class FaderEffect { None, Low, High, Gate = 11, Echo, Roll };

struct EffectSweep {
    FaderEffect Effect = FaderEffect::None;
    float First = 0;
    float Last = 0;

    bool IsRhythmic() const { return Effect >= FaderEffect::Gate; }
};

// Everything that a thumb does from one touch of the controls until it lets go.
struct Gesture {
    enum class Control { Key, Record, Fader };

    struct Point {
        double Beat = 0;
        double Seconds = 0;
        int Lane = 0;
    };

    Thumb By = Thumb::Left;
    Control On = Control::Key;
    std::vector<Point> Points; // the thumb moves in a straight line from each point to the next
    // by how many lanes the flick at the end moves: positive to the right, negative to the left, 0 without a flick
    int Flick = 0;
    EffectSweep Sweep;
    std::string Place; // the file and the line of the gesture, for error messages

    const Point& Start() const { return Points.front(); }
    const Point& End() const { return Points.back(); }
    int LaneAfterwards() const { return End().Lane + Flick; }
    double LaneAt(double seconds) const;

    bool IsHeld() const { return Points.size() > 1; }
    bool IsHold() const { return IsHeld() && On == Control::Key; }
    bool IsStop() const { return IsHeld() && On == Control::Record; }
    bool IsPath() const { return IsHeld() && On == Control::Fader; }
};

// A moment at which a thumb has to act: the start of a gesture, or the flick at its end.
struct Stroke : Gesture::Point {
    const Gesture* Of = nullptr;
    bool IsFlick = false;
    bool IsSecondOfChord = false;
    bool IsBesideHeld = false; // the other thumb was already holding something before this stroke
    bool IsSyncopated = false; // off the beat, without a stroke on the beat just before

    bool IsScratch() const { return Of->On == Gesture::Control::Record && !Of->IsHeld(); }
};

struct SpeedChange {
    double Beat = 0;
    float Speed = 1;
    int Records = 0; // the turntables that turn with the new speed: 0 none, 1 the left, 2 the right, 3 both
    std::string Place;
};

struct Chart {
    ChartDifficulty Difficulty = ChartDifficulty::Easy;
    float Level = 0;
    int Designer = 0;
    std::vector<Gesture> Gestures; // sorted by their start
    std::vector<SpeedChange> Speeds;

    // Returns the strokes in the order of time. They point to the gestures of this chart.
    std::vector<Stroke> Strokes() const;
};

// The part of a song that a hidden mix plays.
struct HiddenWindow {
    int MixId = 0;
    int Order = 0;
    double Beat = 0;
    double EndBeat = 0;
};

// All charts of one song, and what they share.
struct SongCharts {
    int MusicId = 0;
    Song Music;
    std::vector<Chart> Charts; // the easiest first
    std::vector<double> SkillBeats;
    std::vector<HiddenWindow> HiddenWindows;
    std::string LevelsPlace; // the file and the line with the levels, for error messages

    bool IsLesson() const { return MusicId == 1; }
    int IdOf(ChartDifficulty difficulty) const { return 10 * MusicId + std::to_underlying(difficulty); }
};

inline bool IsOnGrid(double beat, double grid)
{
    return std::abs(std::remainder(beat, grid)) < 1e-3;
}

const Section& SectionAt(const Song& song, double beat);
// Returns the section, the bar and the beat, such as "hook 3:2.5".
std::string NameOfBeat(const Song& song, double beat);
// The name that chart files use, such as "easy".
std::string NameOf(ChartDifficulty difficulty);

} // namespace Compose
