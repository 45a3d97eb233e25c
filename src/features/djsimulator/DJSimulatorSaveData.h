#pragma once

#include "framework/savedata/SaveData.h"
#include "shared/logic/LiveTypes.h"

// The DJ simulator's settings, and the play that the server has not yet heard the end of.
class DJSimulatorSaveData : public Orvel::SaveData::SaveData<DJSimulatorSaveData> {
public:
    // Read at its first use.
    static DJSimulatorSaveData& Current();

    DJSimulatorSaveData();

    std::int64_t PlayId = 0; // 0: none is pending
    bool IsRehearsal = false;
    // For each place on the desk, the index of its effect or sound.
    std::vector<int> ButtonIndices;
    std::vector<float> Volumes; // by sound category
    // Which stretch of a song is mixed: DJSimulator or Middle.
    ChartSectionType MixSection = ChartSectionType::DJSimulator;
    bool IsShowCutinTopMost = false;

    // The songs of the play in their order, with repeats.
    const std::vector<int>& PlayMusicIds() const { return _playMusicIds; }
    // Both save at once. A reset forgets the play and keeps the settings.
    void AddMusicId(int musicId);
    void Reset();

    float Volume(int category) const;
    void ApplyVolumes() const;

    static const RecordTable<DJSimulatorSaveData>& Describe();

private:
    std::vector<int> _playMusicIds;
};
