#pragma once

#include "core/Enum.h"
#include "engine/tasks/Task.h"
#include "framework/appbase/ProcessMissionSaveData.h"

#include <array>
#include <vector>

// Whether a new touch takes the slider by what is near it, or only by its height on the screen.
enum class EvaluationType { Unified, Separated };
const EnumTable& DescribeEnum(EvaluationType);

enum class ComboViewType { Center, EachLane, None };
const EnumTable& DescribeEnum(ComboViewType);

enum class EvaluationViewType { EachLane, Center, None };
const EnumTable& DescribeEnum(EvaluationViewType);

// Which of the effects that the slider lays on the music are heard.
enum class SoundEffectType { On, NonRhythmicOnly, Off };
const EnumTable& DescribeEnum(SoundEffectType);

// The player's settings for lives, sound and display. Presets name these fields in JSON, and neither they nor a stored
// record are trusted: whoever uses a field as an index holds it to its range.
struct Option : ProcessMissionSaveData<Option> {
    static constexpr float DefaultLaneAlpha = 0.5f;
    static constexpr float DefaultLaneLineAlpha = 0.9f;
    static constexpr int DefaultNoteSpeed = 2;
    static constexpr float MaxNoteSpeed = 12;
    static constexpr float DefaultNoteSize = 1.5f;
    static constexpr float DefaultPreBackColor = 0.5f;
    static constexpr float DefaultAutoColor = 0.5f;
    static constexpr float DefaultVolume = 0.7f;
    static constexpr int VolumeCount = 9;
    static constexpr std::array Resolutions{1.0f, 0.8f, 0.6f, 0.4f};
    static constexpr std::array FrameRate{60, 30};

    int Version = 0;
    int Preset = 0; // the one applied last, among the selectable presets

    float LaneViewRate = 1; // how much of the lanes' length is uncovered
    float LaneSize = 1;
    int LaneLift = 0;
    float LaneAlpha = DefaultLaneAlpha;
    float LaneLineAlpha = DefaultLaneLineAlpha;
    float NoteSpeed = DefaultNoteSpeed;
    float NoteSize = DefaultNoteSize;
    float LongLineAlpha = 1;
    float PreBackColor = DefaultPreBackColor; // the grey of notes that are seen before a halt or a rewind
    float AutoColor = DefaultAutoColor;       // the grey of notes that an assist plays

    int Latency = 0;   // by how many milliseconds the sound comes late; moves the clock
    int TapTiming = 0; // by how many milliseconds notes are drawn late; does not move the judgement
    ::EvaluationType EvaluationType = ::EvaluationType::Unified;
    float EvaluationRange = 1; // a factor on the width in which a lane can be hit
    float EvaluationHeight = 0;
    bool Mirror = false;

    bool ShowBarLine = true;
    bool ShowDoubleLine = true;
    bool ShowSkillWindow = true;
    bool ShowSkillLine = true;
    bool ShowFastSlow = true;
    bool ShowSkillCutin = true;
    bool ShowComboCutin = true;
    bool ShowTapEffect = true;
    bool ShowClubEffect = true;
    bool ShowFeverEffect = true;
    bool Shaking = true;
    int ResolutionIndex = 0;

    int NotesDesignType = 0;
    int TapEffectType = 0;
    int SliderLineType = 0;
    int SliderArrowType = 0;
    ::ComboViewType ComboViewType = ::ComboViewType::Center;
    ::EvaluationViewType EvaluationViewType = ::EvaluationViewType::Center;

    std::vector<float> Volumes = std::vector(VolumeCount, DefaultVolume); // by sound category
    ::SoundEffectType SoundEffectType = ::SoundEffectType::NonRhythmicOnly;
    bool IsStereo = true;

    // For the screens outside lives.
    int OutGameFrameRateIndex = 0;
    int OutGameResolutionIndex = 0;
    bool IsShowOnlyFairUseMusic = false;

    // Read at its first use. An entry that cannot be read counts as the defaults.
    static Option& Current();
    // Current goes back to what is stored.
    static void Discard();

    // For how many seconds a note is seen before its time.
    float DisplayTime() const;
    float LaneScale() const { return LaneSize + 0.2f; }
    float LanePosition() const { return static_cast<float>(LaneLift) * 0.205f; }
    // As a share of the play area's height: taps lie above it, the slider below.
    float TapSlideBorder() const { return static_cast<float>(LaneLift) * 0.007f + 0.196f; }
    // How much wider than their standard the lanes are at the judgement line.
    float TapScale() const;

    // A skin that does not ship gives the first one.
    int NotesDesignTypeClamped() const;
    int TapEffectTypeClamped() const;
    int SliderLineTypeClamped() const;
    int SliderArrowTypeClamped() const;

    float Volume(int category) const;
    void ApplyVolumes() const;
    void ApplyOutGameDisplaySetting() const;

    // Saves Current. With a large latency it first offers to turn the rhythmic effects off, which would sound late.
    static Task<> ValidateAndSaveAsync();
    // Drops a latency that was only estimated, and lets the player measure it.
    static Task<> MigrateAsync();

    static std::vector<MissionTargetAttribute<Option>> MissionTargets();
    static const RecordTable<Option>& Describe();

private:
    // Only in records of an earlier release, which guessed the latency.
    bool _isEstimated = false;
};
