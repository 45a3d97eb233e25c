#pragma once

#include "core/Enum.h"
#include "engine/tasks/Task.h"
#include "framework/appbase/ProcessMissionSaveData.h"

#include <array>
#include <vector>

// How the game decides whether a new touch moves the slider or presses a key. With Unified, this depends on the notes
// near the touch. With Separated, it only depends on whether the touch is above or below the border between the keys
// and the slider.
enum class EvaluationType { Unified, Separated };
const EnumTable& DescribeEnum(EvaluationType);

enum class ComboViewType { Center, EachLane, None };
const EnumTable& DescribeEnum(ComboViewType);

enum class EvaluationViewType { EachLane, Center, None };
const EnumTable& DescribeEnum(EvaluationViewType);

// With the slider, players can add sound effects to the music. This setting tells which of these effects can be heard.
enum class SoundEffectType { On, NonRhythmicOnly, Off };
const EnumTable& DescribeEnum(SoundEffectType);

// The player's settings for lives, sound and display. The values come from stored records and from presets in JSON, and
// are not checked when they are read. So code that uses a field as an index must check its range.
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
    int Preset = 0; // the preset that was applied last, as an index into the presets that the player can select

    float LaneViewRate = 1; // where the lanes are cut off: 0 is the judgement line, 1 the far end
    float LaneSize = 1;
    int LaneLift = 0;
    float LaneAlpha = DefaultLaneAlpha;
    float LaneLineAlpha = DefaultLaneLineAlpha;
    float NoteSpeed = DefaultNoteSpeed;
    float NoteSize = DefaultNoteSize;
    float LongLineAlpha = 1;
    // The brightness of notes that are already visible, but are due only after the scrolling has stopped or reversed.
    float PreBackColor = DefaultPreBackColor;
    float AutoColor = DefaultAutoColor; // brightness of notes that an assist plays for the player

    int Latency = 0;   // in milliseconds: how late the sound is heard; the live's clock is delayed by the same time
    int TapTiming = 0; // in milliseconds: delays the notes on the screen, but does not change the judgement
    ::EvaluationType EvaluationType = ::EvaluationType::Unified;
    float EvaluationRange = 1; // factor for the width of the area in which a touch counts for a lane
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

    std::vector<float> Volumes = std::vector(VolumeCount, DefaultVolume); // one for each sound category
    ::SoundEffectType SoundEffectType = ::SoundEffectType::NonRhythmicOnly;
    bool IsStereo = true;

    // For the screens outside lives. Indices into FrameRate and Resolutions.
    int OutGameFrameRateIndex = 0;
    int OutGameResolutionIndex = 0;
    bool IsShowOnlyFairUseMusic = false;

    // The settings that are in use. They are loaded at the first call. When the stored record cannot be read, they are
    // the defaults.
    static Option& Current();
    // Drops the changes that have not been saved: Current() returns the stored settings again.
    static void Discard();

    // How long a note moves from the far end of the lanes to the judgement line, in seconds of scroll time.
    float DisplayTime() const;
    float LaneScale() const { return LaneSize + 0.2f; }
    float LanePosition() const { return static_cast<float>(LaneLift) * 0.205f; }
    // The height of the border between the keys and the slider below them, as a share of the play area's height.
    // Measured from the bottom.
    float TapSlideBorder() const { return static_cast<float>(LaneLift) * 0.007f + 0.196f; }
    // The width of the lanes at the judgement line, compared to their standard width.
    float TapScale() const;

    // Each of these functions returns the type that the player has chosen, or 0 if the game has no such type.
    int NotesDesignTypeClamped() const;
    int TapEffectTypeClamped() const;
    int SliderLineTypeClamped() const;
    int SliderArrowTypeClamped() const;

    float Volume(int category) const;
    void ApplyVolumes() const;
    void ApplyOutGameDisplaySetting() const;

    // Saves Current(). When the latency is large and all slider effects are on, first offers to switch off the rhythmic
    // ones, because they would be heard off the beat.
    static Task<> ValidateAndSaveAsync();
    // If the latency was only estimated by an earlier release, sets it to 0 and offers the player to measure it.
    static Task<> MigrateAsync();

    static std::vector<MissionTargetAttribute<Option>> MissionTargets();
    static const RecordTable<Option>& Describe();

private:
    // Only true in records of an earlier release, which estimated the latency.
    bool _isEstimated = false;
};
