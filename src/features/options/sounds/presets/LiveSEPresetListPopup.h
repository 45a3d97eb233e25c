#pragma once

#include "features/options/sounds/presets/LiveSEPresetModel.h"
#include "framework/appbase/QZVPopupContentBase.h"

class LiveSEPackSaveData;
class LiveSEPresetListView;
struct LiveSEPresetActions;

// The player's presets of hit sounds. A row changes only after the server has accepted the change.
class LiveSEPresetListPopup : public QZVPopupContentBase {
public:
    // Completes when the popup has opened. If some of the player's hit sounds have expired, it completes after the
    // player has been told.
    Task<> ShowAsync() override;
    // Emits the id of a preset when the player leaves the popup to edit that preset.
    const Stream<int>& OnLoadScene() const { return _onLoadScene; }

private:
    using Row = LiveSEPresetModel::Pointer;

    LiveSEPresetActions RowActions();
    Task<> FetchAsync();
    // Stores the new name. Static, because the player may close the popup before the server has answered.
    static Task<bool> RenameAsync(Row row, std::string name);
    Task<> ResetAsync(Row row);
    static Task<bool> SavePresetAsync(Row row, Shared::Objects::LiveSE preset);
    Task<> ApplyAsync(Row row);
    Task<> EditAsync(Row row);

    Wired<LiveSEPresetListView> _listView{this, "_listView"};
    std::shared_ptr<std::set<int>> _ownedPackIds;
    std::shared_ptr<LiveSEPackSaveData> _saveData;
    Subject<int> _onLoadScene;
};
