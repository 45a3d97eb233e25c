#pragma once

#include "app/header/DisableTransitionSceneBase.h"
#include "engine/widgets/Button.h"
#include "features/stamps/StampFavoriteModel.h"

class StampCarousel;
class StampGridView;
class StampTab;

// The screen on which the player arranges the favourite stamps. The stamp picker offers them on a tab of their own.
class StampFavoritePresenter : public DisableTransitionSceneBase {
public:
    Task<> InitializeAsync() override;

protected:
    bool IsChanged() const override { return _model->HasChangeFavoriteStamp(); }

private:
    void SetupModelValueChangeNotify();
    void OnSelectStampIcon(const StampMaster* tapped);
    void ButtonInteractableChange();
    Task<> ResetAsync();
    Task<> SaveAsync();

    Wired<StampTab> _tab{this, "_tab"};
    Wired<StampGridView> _favoriteStamps{this, "_favoriteStamps"};
    Wired<StampCarousel> _stampCarousel{this, "_stampCarousel"};
    Wired<Button> _removeButton{this, "_removeButton"};
    Wired<Button> _resetButton{this, "_resetButton"};
    Wired<Button> _okButton{this, "_okButton"};
    std::optional<StampFavoriteModel> _model;
};
