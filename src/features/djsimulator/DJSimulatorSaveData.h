#pragma once

#include "framework/savedata/SaveData.h"
#include "shared/logic/LiveTypes.h"

// Stores the settings of the DJ simulator, and the current play until the server has accepted its report.
class DJSimulatorSaveData : public Orvel::SaveData::SaveData<DJSimulatorSaveData> {
public:
    // The first call loads the data.
    static DJSimulatorSaveData& Current();

    DJSimulatorSaveData();

    std::int64_t PlayId = 0; // 0 if there is no play to report
    bool IsRehearsal = false;
    // The order of all pads, as indices of their configurations. The first ones are on the desk.
    std::vector<int> ButtonIndices;
    std::vector<float> Volumes; // indexed by sound category
    // The section of each song that is played in mixes. The player can choose between DJSimulator and Middle.
    ChartSectionType MixSection = ChartSectionType::DJSimulator;
    bool IsShowCutinTopMost = false;

    // The ids of the songs that were played, in their order. A song that was played twice is listed twice.
    const std::vector<int>& PlayMusicIds() const { return _playMusicIds; }
    // Both functions save at once. Reset() removes the play, but keeps the settings.
    void AddMusicId(int musicId);
    void Reset();

    float Volume(int category) const;
    void ApplyVolumes() const;

    static const RecordTable<DJSimulatorSaveData>& Describe();

private:
    std::vector<int> _playMusicIds;
};
