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

// Edits one preset of hit sounds, and sells the packs that they come in.
class LiveSESettingPresenter : public DisableTransitionSceneBase {
public:
    using DisableTransitionSceneBase::InitializeAsync;
    // What is bought joins the set, so that it is still known on the way back from the diamond shop.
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
    // So that the previews can be heard.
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
