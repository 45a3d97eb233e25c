#include "shared/objects/ChartData.h"

#include "core/Format.h"
#include "core/Numbers.h"
#include "core/RecordTable.h"
#include "master/music/MusicMixMaster.h"

namespace Shared::Objects {

const EnumTable& DescribeEnum(NoteType)
{
    using enum NoteType;
    static const EnumTable table{
        {Tap1, "Tap1"},           {Tap2, "Tap2"},       {ScratchLeft, "ScratchLeft"}, {ScratchRight, "ScratchRight"},
        {StopStart, "StopStart"}, {StopEnd, "StopEnd"}, {LongStart, "LongStart"},     {LongMiddle, "LongMiddle"},
        {LongEnd, "LongEnd"},     {Slide, "Slide"},
    };
    return table;
}

// Each type of note needs a case in this switch. If one is missing, the compiler reports it.
NoteTraits NoteTraits::Of(NoteType type)
{
    switch (type) {
    case NoteType::Tap1:
    case NoteType::Tap2:
        return {Control::Key, Link::None};
    case NoteType::ScratchLeft:
    case NoteType::ScratchRight:
        return {Control::Turntable, Link::None};
    case NoteType::StopStart:
        return {Control::Turntable, Link::First};
    case NoteType::StopEnd:
        return {Control::Turntable, Link::Last};
    case NoteType::LongStart:
        return {Control::Key, Link::First};
    case NoteType::LongMiddle:
        return {Control::Key, Link::Between};
    case NoteType::LongEnd:
        return {Control::Key, Link::Last};
    case NoteType::Slide:
        return {Control::Slider, Link::Any};
    }
    return {};
}

const RecordTable<NoteData>& NoteData::Describe()
{
    static const RecordTable<NoteData> table{
        "NoteData",
        {0, "LaneId", &NoteData::LaneId},
        {1, "Type", &NoteData::Type},
        {2, "Time", &NoteData::Time},
        {3, "NextId", &NoteData::NextId},
        {4, "Direction", &NoteData::Direction},
        {5, "EffectType", &NoteData::EffectType},
        {6, "EffectParameter", &NoteData::EffectParameter},
    };
    return table;
}

} // namespace Shared::Objects

const RecordTable<ChartCommonData>& ChartCommonData::Describe()
{
    static const RecordTable<ChartCommonData> table{
        "ChartCommonData",
        {0, "SDRhythmTimes", &ChartCommonData::SDRhythmTimes},
        {1, "SkillTimes", &ChartCommonData::SkillTimes},
        {2, "AudienceData", &ChartCommonData::AudienceData},
        {3, "FeverPrepareTime", &ChartCommonData::FeverPrepareTime},
        {4, "FeverTime", &ChartCommonData::FeverTime},
        {5, "ClubItemTriggers", &ChartCommonData::ClubItemTriggers},
    };
    return table;
}

namespace Shared::Objects {

const RecordTable<ChartData>& ChartData::Describe()
{
    static const RecordTable<ChartData> table{
        "ChartData",
        {1, "SoflanDataList", &ChartData::SoflanDataList},
        {2, "BarLineList", &ChartData::BarLineList},
        {3, "NoteDataList", &ChartData::NoteDataList},
    };
    return table;
}

namespace {

bool IsInSection(const NoteData* note, const MusicMixMaster* mix)
{
    return note && mix->InRange(note->Time);
}

bool Reaches(const NoteData* note, NoteData* NoteData::* link, NoteTraits end, const MusicMixMaster* mix)
{
    for (; IsInSection(note, mix); note = note->*link) {
        if (note->Traits() == end)
            return true;
    }
    return false;
}

bool IsPlayable(const NoteData& note, const MusicMixMaster* mix)
{
    using enum NoteTraits::Link;
    const auto [control, place] = note.Traits();
    if (place == None)
        return true;
    if (place == Any)
        return note.Direction != 0 || IsInSection(note.Prev, mix) || IsInSection(note.Next, mix);
    return Reaches(&note, &NoteData::Prev, {control, First}, mix)
           && Reaches(&note, &NoteData::Next, {control, Last}, mix);
}

} // namespace

bool NoteData::IsPerfectOrBadType() const
{
    return Traits().IsScratch() || (Type == NoteType::Slide && Direction != 0);
}

void NoteData::SetNext(NoteData* next)
{
    Next = next;
    if (next)
        next->Prev = this;
}

ChartData::ChartData(const ChartData& other)
    : SoflanDataList(other.SoflanDataList),
      BarLineList(other.BarLineList),
      NoteDataList(other.NoteDataList),
      CommonData(other.CommonData),
      Acb(other.Acb)
{
    OnAfterDeserialize();
}

ChartData& ChartData::operator=(const ChartData& other)
{
    return *this = ChartData(other);
}

std::string ChartData::GetChartPath(int chartId)
{
    return Format("ondemand/chart/chart_{0:D8}", chartId);
}

std::string ChartData::GetCommonDataPath(int chartId)
{
    // The last digit of a chart's id is its difficulty. The common data of all charts of a song are in one file, whose
    // number ends in 0.
    return GetChartPath(chartId / 10 * 10);
}

void ChartData::OnAfterDeserialize()
{
    const int count = static_cast<int>(NoteDataList.size());
    for (int id = 0; id < count; ++id) {
        NoteDataList[id].Id = id;
        NoteDataList[id].Prev = nullptr;
    }
    // Notes are only linked to later ones, so a chain can never form a loop.
    for (NoteData& note : NoteDataList)
        note.SetNext(note.NextId > note.Id && note.NextId < count ? &NoteDataList[note.NextId] : nullptr);
}

void ChartData::FillEmptyCommonData(int songLengthMs)
{
    ChartCommonData& common = CommonData ? *CommonData : CommonData.emplace();
    if (!common.AudienceData)
        common.AudienceData.emplace().emplace_back(At(BarLineList, 0), 0);
    if (common.FeverTime == 0)
        common.FeverTime = static_cast<float>(songLengthMs) * 0.001f * 0.7f;
    if (common.FeverPrepareTime == 0)
        common.FeverPrepareTime = common.FeverTime - 10;
    if (!common.ClubItemTriggers)
        common.ClubItemTriggers = std::vector{common.FeverTime, common.FeverTime + 20};
}

std::vector<const NoteData*> ChartData::GetSectionNotes(const MusicMixMaster* mix) const
{
    const bool isWholeSong = mix->Section == ChartSectionType::Full && mix->StartTime == 0;
    std::vector<const NoteData*> notes;
    for (const NoteData& note : NoteDataList) {
        if (isWholeSong || (IsInSection(&note, mix) && IsPlayable(note, mix)))
            notes.push_back(&note);
    }
    return notes;
}

} // namespace Shared::Objects
