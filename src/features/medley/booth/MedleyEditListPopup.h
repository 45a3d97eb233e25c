#pragma once

#include "features/medley/DJBoothModel.h"
#include "framework/appbase/QZVPopupContentBase.h"

class MedleyEditListView;
struct MedleyEditListState;
class Swapper;

// All set lists of the player's own booth: to edit, name, order, open and play them, or to keep a medley in one.
class MedleyEditListPopup : public QZVPopupContentBase {
public:
    using Booth = std::shared_ptr<DJBoothModel>;
    using Setlist = DJBoothModel::Setlist;
    using QZVPopupContentBase::ShowAsync;

    // Fetches the player's booth, and offers to keep these songs in one of its set lists.
    static Task<> OpenToSaveAsync(std::vector<int> musicIds);

    // Done when it has opened, at that row. With songs to save, that is all that it offers.
    Task<> ShowAsync(Booth model, int scrollIndex, std::optional<std::vector<int>> saveMedley = {});

    // What visitors see has changed.
    const Stream<>& OnUpdateOpenMedley() const { return _onUpdateOpenMedley; }
    // With the row from which the player leaves for another screen.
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
