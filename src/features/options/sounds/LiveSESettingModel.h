#pragma once

#include "engine/streams/Property.h"
#include "features/options/sounds/LiveSEModel.h"
#include "features/options/sounds/LiveSEPackListModel.h"

class LiveSEPackSaveData;

// One preset while it is edited, with the packs that its sounds can come from.
class LiveSESettingModel {
public:
    LiveSESettingModel(const std::set<int>& ownedPackIds, Shared::Objects::LiveSE preset,
                       std::shared_ptr<LiveSEPackSaveData> saveData);

    const std::shared_ptr<LiveSEPackListModel> PackListModel;
    // Null when the filters leave none.
    LiveSEPackModel::Pointer SelectedPack;
    // Picked, and waiting for a slot.
    Property<const LiveSEMaster*> SelectedSE{nullptr};
    std::vector<LiveSEModel::Pointer> FavoriteSEs;
    // As it was last saved.
    Shared::Objects::LiveSE CurrentPreset;

    std::vector<const LiveSEMaster*> SelectedContents() const;
    bool HasChangeFavoriteSE() const;

    // That pack if the list shows it, else the first that it does. It counts as seen from then on.
    void SelectSEPack(int packId);
    // Puts the picked sound there. False when there is none, or when it does not fit.
    bool AssignSelectedSE(LiveSECategory slot);
    // Fills the slots for which the selected pack recommends a sound.
    void SetRecommendSEs();

private:
    std::shared_ptr<LiveSEPackSaveData> _saveData;
};
