#pragma once

#include "shared/services/ProgressRecords.h"

struct QuestBlockMaster;
struct QuestMapMaster;

enum class QuestBlockUnlockStatus { Locked, Unlocked, Cleared };

struct QuestBlockData {
    const QuestBlockMaster* Master = nullptr;
    QuestBlockUnlockStatus Status{};
};

// A map in the carousel.
struct QuestMapData {
    const QuestMapMaster* Master = nullptr;
    std::optional<Shared::Services::QuestMapStatus> Status;

    bool IsNew() const;
};

// The state of the quest map's screen: which maps are open, how far the player is on the one that is shown, and the
// block on which the player stands. It outlives the screen, and so notices on the way back from a live that a block
// has been cleared.
class QuestMapModel {
public:
    // The map to begin with, or null. One that is not open at first waits for the next status.
    explicit QuestMapModel(const QuestMapMaster* selectedMap) : _firstSelectMap(selectedMap) {}

    int SelectedIndex = 0; // of the block on which the player stands
    Shared::Services::QuestMapStatus CurrentStatus;
    const QuestMapMaster* CurrentMap = nullptr; // null while no map is open
    std::vector<QuestBlockData> BlockData;
    std::vector<const QuestMapMaster*> QuestMapMasters; // in the carousel
    bool NeedsProceedBlock = false;                     // a block has been cleared, and there is a next one to walk to

    // Takes what the server says. The map that is shown keeps its former state until UpdateCurrentData, since the
    // rewards of a live depend on it.
    void SetStatus(std::vector<Shared::Services::QuestMapStatus> status);
    // Whoever plays on another map meanwhile is to come back to that one.
    void ForgetMapToBeginWith() { _firstSelectMap = nullptr; }
    void UpdateCurrentData();

    // Shows that map, and there the first block that is not cleared.
    void ChangeMap(const QuestMapMaster* map);
    void ChangeMap(int index);
    void SelectBlock(int index) { SelectedIndex = index; }
    void SelectFirstUnclearedBlock();
    void ResetProceedBlockFlag() { NeedsProceedBlock = false; }

    QuestBlockUnlockStatus GetUnlockStatus(int order) const;
    // -1 when the shown map is not in the carousel.
    int SelectedMapIndex() const;
    // Null when the map has no blocks.
    const QuestBlockData* CurrentBlock() const;
    std::vector<QuestMapData> MapData() const;

private:
    const Shared::Services::QuestMapStatus* FindStatus(int mapId) const;
    const QuestMapMaster* ChooseMap() const;

    std::vector<Shared::Services::QuestMapStatus> _status;
    const QuestMapMaster* _firstSelectMap;
};
