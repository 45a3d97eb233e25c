#pragma once

#include "core/Log.h"
#include "framework/savedata/SaveData.h"
#include "shared/objects/MissionTypes.h"

// Marks a field of T whose change counts towards a mission.
template <class T> struct MissionTargetAttribute {
    template <class Value>
    MissionTargetAttribute(Value T::* field, Shared::Services::MissionTarget target)
        : Target(target), Differs([field](const T& a, const T& b) { return a.*field != b.*field; })
    {
    }

    Shared::Services::MissionTarget Target;
    std::function<bool(const T&, const T&)> Differs;
};

// Without any targets it makes no call.
Task<> ReportMissionTargetsAsync(std::vector<Shared::Services::MissionTarget> targets);

// Settings that missions ask the player to change, which the server cannot see for itself. T lists its marked fields
// in the order in which it declares them:
//
//     static std::vector<MissionTargetAttribute<AssistOption>> MissionTargets()
//     {
//         return {{&AssistOption::Tap, MissionTarget::Assist}, {&AssistOption::Scratch, MissionTarget::Assist}};
//     }
template <class T> class ProcessMissionSaveData : public Orvel::SaveData::SaveData<T> {
public:
    // Saves, then reports what differs from what was stored. A report that fails is not made up for.
    Task<> SaveAndProcessMissionAsync() const { return SaveAndReportAsync(static_cast<const T&>(*this)); }

    // Each once, in the order of their first field.
    std::vector<Shared::Services::MissionTarget> GetChangedTargets(const T& before) const
    {
        OrderedSet<Shared::Services::MissionTarget> targets;
        for (const MissionTargetAttribute<T>& field : T::MissionTargets()) {
            if (field.Differs(static_cast<const T&>(*this), before))
                targets.insert(field.Target);
        }
        return {targets.begin(), targets.end()};
    }

private:
    static Task<> SaveAndReportAsync(T changed)
    {
        const T stored = T::Load();
        changed.Save();

        co_await ReportMissionTargetsAsync(changed.GetChangedTargets(stored));
    }
};
