#pragma once

#include "engine/streams/Property.h"
#include "features/options/sounds/LiveSEModel.h"
#include "features/options/sounds/LiveSEPackListModel.h"

class LiveSEPackSaveData;

// A preset of hit sounds while the player edits it, and the packs from which the player can take sounds.
class LiveSESettingModel {
public:
    LiveSESettingModel(const std::set<int>& ownedPackIds, Shared::Objects::LiveSE preset,
                       std::shared_ptr<LiveSEPackSaveData> saveData);

    const std::shared_ptr<LiveSEPackListModel> PackListModel;
    // Null when the filters hide all packs.
    LiveSEPackModel::Pointer SelectedPack;
    // The sound that the player has picked, and can now put into a slot. Null when there is none.
    Property<const LiveSEMaster*> SelectedSE{nullptr};
    std::vector<LiveSEModel::Pointer> FavoriteSEs;
    // The preset as it was last saved.
    Shared::Objects::LiveSE CurrentPreset;

    std::vector<const LiveSEMaster*> SelectedContents() const;
    bool HasChangeFavoriteSE() const;

    // Selects this pack, or the first one in the list if the filters hide it. The selected pack then counts as seen.
    void SelectSEPack(int packId);
    // Puts the picked sound into this slot. Returns false when no sound is picked, or when it does not fit there.
    bool AssignSelectedSE(LiveSECategory slot);
    // Fills the slots for which the selected pack recommends a sound.
    void SetRecommendSEs();

private:
    std::shared_ptr<LiveSEPackSaveData> _saveData;
};
