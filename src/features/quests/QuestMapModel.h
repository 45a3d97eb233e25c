#pragma once

#include "shared/services/ProgressRecords.h"

struct QuestBlockMaster;
struct QuestMapMaster;

enum class QuestBlockUnlockStatus { Locked, Unlocked, Cleared };

struct QuestBlockData {
    const QuestBlockMaster* Master = nullptr;
    QuestBlockUnlockStatus Status{};
};

// One map in the carousel. `Status` is empty when the server has no record of the map.
struct QuestMapData {
    const QuestMapMaster* Master = nullptr;
    std::optional<Shared::Services::QuestMapStatus> Status;

    bool IsNew() const;
};

// The state of the quest map screen: which maps are open, which one is shown, how far the player has come on it, and
// which block is selected. The model outlives the screen, so it can tell after a live whether a block has been cleared.
class QuestMapModel {
public:
    // `selectedMap` is the map that the player has asked for, or null. If this map is closed, the screen first shows an
    // open map instead. When the player comes back to the screen, the next SetStatus() shows `selectedMap` even if it
    // is still closed. The player can then look at this map, but not play on it.
    explicit QuestMapModel(const QuestMapMaster* selectedMap) : _firstSelectMap(selectedMap) {}

    int SelectedIndex = 0; // index of the selected block in BlockData
    Shared::Services::QuestMapStatus CurrentStatus;
    const QuestMapMaster* CurrentMap = nullptr; // null while no map is open
    std::vector<QuestBlockData> BlockData;
    std::vector<const QuestMapMaster*> QuestMapMasters; // the maps in the carousel
    bool NeedsProceedBlock = false; // a block has been cleared, and the next one is yet to be selected

    // Takes over what the server has sent. The blocks of the shown map are not updated before UpdateCurrentData(),
    // because the rewards that are shown after a live depend on the state before the live.
    void SetStatus(std::vector<Shared::Services::QuestMapStatus> status);
    // Call it when a live begins, so that the player comes back to the map of this live, and not to the one that the
    // constructor was given.
    void ForgetMapToBeginWith() { _firstSelectMap = nullptr; }
    void UpdateCurrentData();

    // Shows the map, and selects its first block that is not cleared, or the last block when all are cleared. Does
    // nothing when the map is already shown.
    void ChangeMap(const QuestMapMaster* map);
    void ChangeMap(int index);
    void SelectBlock(int index) { SelectedIndex = index; }
    void SelectFirstUnclearedBlock();
    void ResetProceedBlockFlag() { NeedsProceedBlock = false; }

    QuestBlockUnlockStatus GetUnlockStatus(int order) const;
    // -1 when the shown map is not in the carousel.
    int SelectedMapIndex() const;
    // The selected block. Null when no map is open, or when the map has no blocks.
    const QuestBlockData* CurrentBlock() const;
    std::vector<QuestMapData> MapData() const;

private:
    const Shared::Services::QuestMapStatus* FindStatus(int mapId) const;
    const QuestMapMaster* ChooseMap() const;

    std::vector<Shared::Services::QuestMapStatus> _status;
    const QuestMapMaster* _firstSelectMap;
};
