#pragma once

#include "framework/savedata/SaveData.h"
#include "shared/logic/LiveTypes.h"

// Stores the settings of the DJ simulator, and the current play until the server has accepted its report.
class DJSimulatorSaveData : public Orvel::SaveData::SaveData<DJSimulatorSaveData> {
public:
    // The first call loads the data.
    static DJSimulatorSaveData& Current();

    DJSimulatorSaveData();

    std::int64_t PlayId = 0; // the play whose songs must still be reported to the server; 0 if there is none
    bool IsRehearsal = false;
    // The pads in the player's order, as indices of their configurations. The first pads are on the DJ's desk, where
    // they can be played. The others are in reserve.
    std::vector<int> ButtonIndices;
    std::vector<float> Volumes; // indexed by sound category
    // Which section of each song is played, when the player does not play a set list. The player can choose between
    // DJSimulator and Middle.
    ChartSectionType MixSection = ChartSectionType::DJSimulator;
    bool IsShowCutinTopMost = false;

    // The ids of the songs that were played, in their order. A song that was played twice is listed twice.
    const std::vector<int>& PlayMusicIds() const { return _playMusicIds; }
    // Both functions also save the data. Reset() forgets the current play and its songs, but keeps the settings.
    void AddMusicId(int musicId);
    void Reset();

    float Volume(int category) const;
    void ApplyVolumes() const;

    static const RecordTable<DJSimulatorSaveData>& Describe();

private:
    std::vector<int> _playMusicIds;
};
