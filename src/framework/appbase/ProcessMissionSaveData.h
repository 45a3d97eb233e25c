#pragma once

#include "core/Log.h"
#include "framework/savedata/SaveData.h"
#include "shared/objects/MissionTypes.h"

// A field of T that counts towards a mission when the player changes it.
template <class T> struct MissionTargetAttribute {
    template <class Value>
    MissionTargetAttribute(Value T::* field, Shared::Services::MissionTarget target)
        : Target(target), Differs([field](const T& a, const T& b) { return a.*field != b.*field; })
    {
    }

    Shared::Services::MissionTarget Target;
    std::function<bool(const T&, const T&)> Differs;
};

// Reports to the server that the player has changed settings for which there are missions. Makes no call when `targets`
// is empty.
Task<> ReportMissionTargetsAsync(std::vector<Shared::Services::MissionTarget> targets);

// Base of settings that some missions ask the player to change. The server does not know these settings, so the client
// reports when they change. T lists the fields that count, in the order in which it declares them:
//
//     static std::vector<MissionTargetAttribute<AssistOption>> MissionTargets()
//     {
//         return {{&AssistOption::Tap, MissionTarget::Assist}, {&AssistOption::Scratch, MissionTarget::Assist}};
//     }
template <class T> class ProcessMissionSaveData : public Orvel::SaveData::SaveData<T> {
public:
    // Saves the settings. Then tells the server what has changed, because some missions ask for such a change. If this
    // call fails, it is not repeated.
    Task<> SaveAndProcessMissionAsync() const { return SaveAndReportAsync(static_cast<const T&>(*this)); }

    // Returns each target only once, in the order of the fields.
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
