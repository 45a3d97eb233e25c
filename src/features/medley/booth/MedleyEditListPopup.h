#pragma once

#include "features/medley/DJBoothModel.h"
#include "framework/appbase/QZVPopupContentBase.h"

class MedleyEditListView;
struct MedleyEditListState;
class Swapper;

// Lists all set lists of the player's own DJ booth. The player can edit, rename, reorder and play them, and open them
// to visitors. The popup also appears when the player wants to save a medley as a set list.
class MedleyEditListPopup : public QZVPopupContentBase {
public:
    using Booth = std::shared_ptr<DJBoothModel>;
    using Setlist = DJBoothModel::Setlist;
    using QZVPopupContentBase::ShowAsync;

    // Fetches the player's booth, and opens the popup for saving these songs in one of its set lists.
    static Task<> OpenToSaveAsync(std::vector<int> musicIds);

    // Completes when the popup has opened, scrolled to the row `scrollIndex`. With `saveMedley`, the player can save
    // these songs in a set list that is not open to visitors, but cannot edit, play, open or close set lists.
    Task<> ShowAsync(Booth model, int scrollIndex, std::optional<std::vector<int>> saveMedley = {});

    // Emitted when the player has opened a set list to visitors, closed one to them, or swapped two set lists.
    const Stream<>& OnUpdateOpenMedley() const { return _onUpdateOpenMedley; }
    // Emitted when a button in the list opens another screen. The value is the index of the row with this button.
    const Stream<int>& OnLoadScene() const { return _onLoadScene; }

private:
    void ConnectRows();
    void ConnectSwapper();
    void UpdateViews();
    void LeaveFrom(const Setlist& setlist);

    Task<> ClearAsync(Setlist setlist);
    Task<> EditAsync(Setlist setlist);
    Task<> ToggleOpenAsync(Setlist setlist);
    Task<> SaveAsync(Setlist setlist);
    Task<> PlayAsync(Setlist setlist);
    Task<> SwapAsync(int first, int second);
    Task<bool> CheckOwnedAsync(Setlist setlist, CommonTextType action);

    Wired<MedleyEditListView> _listView{this, "_listView"};
    Wired<Swapper> _swapper{this, "_swapper"};
    Booth _model;
    std::shared_ptr<MedleyEditListState> _state;
    std::vector<int> _saveMedley;
    Subject<> _onUpdateOpenMedley;
    Subject<int> _onLoadScene;
};
