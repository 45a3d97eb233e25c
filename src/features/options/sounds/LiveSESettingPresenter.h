#pragma once

#include "app/header/DisableTransitionSceneBase.h"
#include "features/options/sounds/LiveSESettingModel.h"

class LiveSEFavoriteView;
class LiveSEPackContentView;
class LiveSEPackListView;
class LiveSEPurchaseView;
class LiveSESettingEvaluationView;
class LiveSESettingNotesDesignPreview;
class SortFilterButtonView;

// The screen on which the player edits one preset of hit sounds. The packs with the sounds are also sold here.
class LiveSESettingPresenter : public DisableTransitionSceneBase {
public:
    using DisableTransitionSceneBase::InitializeAsync;
    // Packs that the player buys are added to `ownedPackIds`. When the player comes back from the diamond shop, the
    // screen is initialized with the same set, and so still knows the new packs.
    Task<> InitializeAsync(std::shared_ptr<std::set<int>> ownedPackIds, Shared::Objects::LiveSE preset,
                           std::shared_ptr<LiveSEPackSaveData> saveData);
    Task<> OpenAsync() override;
    Task<> CloseAsync() override;

protected:
    bool IsChanged() const override;
    void OnDestroy() override;

private:
    void BindPackList();
    void BindSlots();
    void UpdatePackList();
    void SelectPack(int packId);
    void UpdateSettingViews();
    void UpdateSlots();
    void AssignSlot(LiveSECategory slot);
    Task<> RecommendAsync();
    Task<> SaveAsync();
    Task<bool> ConfirmPurchaseAsync(LiveSEPackModel::Pointer pack);
    Task<bool> ConfirmLeavingAsync();
    Task<> PurchaseAsync(LiveSEPackModel::Pointer pack);
    // The music is lowered so that the player can hear the hit sounds.
    void SetMusicLowered(bool isLowered);

    Wired<LiveSEPackListView> _sePackListView{this, "_sePackListView"};
    Wired<LiveSEPackContentView> _packContentView{this, "_packContentView"};
    Wired<Label> _packNameText{this, "_packNameText"};
    Wired<LiveSEFavoriteView> _favoriteView{this, "_favoriteView"};
    Wired<LiveSEPurchaseView> _purchaseView{this, "_purchaseView"};
    Wired<LiveSESettingNotesDesignPreview> _notePreview{this, "_notePreview"};
    Wired<SortFilterButtonView> _sortFilterButtonView{this, "_sortFilterButtonView"};
    Wired<LiveSESettingEvaluationView> _evaluationView{this, "_evaluationView"};
    std::optional<LiveSESettingModel> _model;
    std::shared_ptr<LiveSEPackSaveData> _saveData;
    std::shared_ptr<std::set<int>> _ownedPackIds;
    bool _isMusicLowered = false;
};
