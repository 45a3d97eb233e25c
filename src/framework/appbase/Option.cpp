#include "framework/appbase/Option.h"

#include "core/Numbers.h"
#include "core/RecordTable.h"
#include "engine/audio/Audio.h"
#include "framework/appbase/Popup.h"
#include "shared/helpers/CommonValueType.h"
#include "ui/screen/FrameRateUtility.h"
#include "ui/screen/ScreenUtility.h"

namespace {

// In milliseconds. If the latency is at least this large, players hear that the slider's rhythmic effects on the music
// do not match the beat.
constexpr int LargeLatency = 30;

int SkinOrFirst(int index, CommonValueType count)
{
    return index >= 0 && index < CommonValueTypeExtensions::GetValue(count) ? index : 0;
}

} // namespace

const EnumTable& DescribeEnum(EvaluationType)
{
    using enum EvaluationType;
    static const EnumTable table{{Unified, "Unified"}, {Separated, "Separated"}};
    return table;
}

const EnumTable& DescribeEnum(ComboViewType)
{
    using enum ComboViewType;
    static const EnumTable table{
        {Center, "Center", "中央"}, {EachLane, "EachLane", "判定文字下方"}, {None, "None", "不表示"}};
    return table;
}

const EnumTable& DescribeEnum(EvaluationViewType)
{
    using enum EvaluationViewType;
    static const EnumTable table{
        {EachLane, "EachLane", "各軌道"}, {Center, "Center", "中央"}, {None, "None", "不表示"}};
    return table;
}

const EnumTable& DescribeEnum(SoundEffectType)
{
    using enum SoundEffectType;
    static const EnumTable table{{On, "On"}, {NonRhythmicOnly, "NonRhythmicOnly"}, {Off, "Off"}};
    return table;
}

Option& Option::Current()
{
    static Option current = Load();
    return current;
}

void Option::Discard()
{
    Current() = Load();
}

float Option::DisplayTime() const
{
    return (13 - std::min(NoteSpeed, MaxNoteSpeed)) * 0.5f;
}

float Option::TapScale() const
{
    const auto lift = static_cast<float>(LaneLift);
    return LaneScale() * ((lift * 0.000324f - 0.0179f) * lift + 1);
}

int Option::NotesDesignTypeClamped() const
{
    return SkinOrFirst(NotesDesignType, CommonValueType::LiveNoteDesignCount);
}

int Option::TapEffectTypeClamped() const
{
    return SkinOrFirst(TapEffectType, CommonValueType::LiveTapEffectCount);
}

int Option::SliderLineTypeClamped() const
{
    return SkinOrFirst(SliderLineType, CommonValueType::LiveSliderLineCount);
}

int Option::SliderArrowTypeClamped() const
{
    return SkinOrFirst(SliderArrowType, CommonValueType::LiveSliderArrowCount);
}

float Option::Volume(int category) const
{
    return category >= 0 && category < std::ssize(Volumes) ? Clamp01(Volumes[category]) : DefaultVolume;
}

void Option::ApplyVolumes() const
{
    for (int category = 0; category < VolumeCount; ++category)
        Audio::SetCategoryVolume(category, Volume(category));
}

void Option::ApplyOutGameDisplaySetting() const
{
    ScreenUtility::SetResolutionSetting(OutGameResolutionIndex);
    FrameRateUtility::SetRate(OutGameFrameRateIndex);
}

Task<> Option::ValidateAndSaveAsync()
{
    Option& option = Current();
    const bool isLate = option.Latency <= -LargeLatency || option.Latency >= LargeLatency;
    if (option.SoundEffectType == ::SoundEffectType::On && isLate) {
        // The question can disappear before the player answers, for example when the live of a room begins and the
        // screen changes. The settings are then saved as they were when the question appeared. `confirmed` is a copy of
        // them, because the settings popup below the question discards unsaved changes when it is removed.
        OnExit save([&option, confirmed = option] {
            option = confirmed;
            option.ApplyVolumes();
            option.SaveAndProcessMissionAsync().RunInBackground();
        });
        if (co_await Popup().ShowOkCancelPopupAsync(CommonTextType::SliderEffectPartialOffConfirm, CommonTextType::No,
                                                    CommonTextType::Yes))
            option.SoundEffectType = ::SoundEffectType::NonRhythmicOnly;
        save.Cancel();
    }
    co_await option.SaveAndProcessMissionAsync();
}

std::vector<MissionTargetAttribute<Option>> Option::MissionTargets()
{
    using enum Shared::Services::MissionTarget;
    return {
        {&Option::LaneViewRate, ChangeLiveSettings},     {&Option::LaneSize, ChangeLiveSettings},
        {&Option::LaneLift, ChangeLiveSettings},         {&Option::LaneAlpha, ChangeLiveSettings},
        {&Option::LaneLineAlpha, ChangeLiveSettings},    {&Option::NoteSpeed, ChangeLiveSettings},
        {&Option::NoteSize, ChangeLiveSettings},         {&Option::LongLineAlpha, ChangeLiveSettings},
        {&Option::PreBackColor, ChangeLiveSettings},     {&Option::AutoColor, ChangeLiveSettings},
        {&Option::Latency, ChangeLiveSettings},          {&Option::TapTiming, ChangeLiveSettings},
        {&Option::EvaluationType, ChangeLiveSettings},   {&Option::EvaluationRange, ChangeLiveSettings},
        {&Option::EvaluationHeight, ChangeLiveSettings}, {&Option::Mirror, ChangeLiveSettings},
        {&Option::ShowBarLine, ChangeLiveSettings},      {&Option::ShowDoubleLine, ChangeLiveSettings},
        {&Option::ShowSkillWindow, ChangeLiveSettings},  {&Option::ShowSkillLine, ChangeLiveSettings},
        {&Option::ShowFastSlow, ChangeLiveSettings},     {&Option::ShowSkillCutin, ChangeLiveSettings},
        {&Option::ShowComboCutin, ChangeLiveSettings},   {&Option::ShowTapEffect, ChangeLiveSettings},
        {&Option::ShowClubEffect, ChangeLiveSettings},   {&Option::ShowFeverEffect, ChangeLiveSettings},
        {&Option::Shaking, ChangeLiveSettings},          {&Option::ResolutionIndex, ChangeLiveSettings},
        {&Option::NotesDesignType, ChangeNoteDesign},
    };
}

const RecordTable<Option>& Option::Describe()
{
    static const RecordTable<Option> table{
        "Option",
        {"Version", &Option::Version},
        {"Preset", &Option::Preset},
        {"LaneViewRate", &Option::LaneViewRate},
        {"LaneSize", &Option::LaneSize},
        {"LaneLift", &Option::LaneLift},
        {"LaneAlpha", &Option::LaneAlpha},
        {"LaneLineAlpha", &Option::LaneLineAlpha},
        {"NoteSpeed", &Option::NoteSpeed},
        {"NoteSize", &Option::NoteSize},
        {"LongLineAlpha", &Option::LongLineAlpha},
        {"PreBackColor", &Option::PreBackColor},
        {"AutoColor", &Option::AutoColor},
        {"Latency", &Option::Latency},
        {"_isEstimated", &Option::_isEstimated},
        {"TapTiming", &Option::TapTiming},
        {"EvaluationType", &Option::EvaluationType},
        {"EvaluationRange", &Option::EvaluationRange},
        {"EvaluationHeight", &Option::EvaluationHeight},
        {"Mirror", &Option::Mirror},
        {"ShowBarLine", &Option::ShowBarLine},
        {"ShowDoubleLine", &Option::ShowDoubleLine},
        {"ShowSkillWindow", &Option::ShowSkillWindow},
        {"ShowSkillLine", &Option::ShowSkillLine},
        {"ShowFastSlow", &Option::ShowFastSlow},
        {"ShowSkillCutin", &Option::ShowSkillCutin},
        {"ShowComboCutin", &Option::ShowComboCutin},
        {"ShowTapEffect", &Option::ShowTapEffect},
        {"ShowClubEffect", &Option::ShowClubEffect},
        {"ShowFeverEffect", &Option::ShowFeverEffect},
        {"Shaking", &Option::Shaking},
        {"ResolutionIndex", &Option::ResolutionIndex},
        {"NotesDesignType", &Option::NotesDesignType},
        {"TapEffectType", &Option::TapEffectType},
        {"SliderLineType", &Option::SliderLineType},
        {"SliderArrowType", &Option::SliderArrowType},
        {"ComboViewType", &Option::ComboViewType},
        {"EvaluationViewType", &Option::EvaluationViewType},
        {"Volumes", &Option::Volumes},
        {"SoundEffectType", &Option::SoundEffectType},
        {"IsStereo", &Option::IsStereo},
        {"OutGameFrameRateIndex", &Option::OutGameFrameRateIndex},
        {"OutGameResolutionIndex", &Option::OutGameResolutionIndex},
        {"IsShowOnlyFairUseMusic", &Option::IsShowOnlyFairUseMusic},
    };
    return table;
}
