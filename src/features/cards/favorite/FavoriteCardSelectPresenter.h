#pragma once

#include "app/header/DisableTransitionSceneBase.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Toggle.h"

class CardIcon;
class CardListView;
class FavoriteCardSelectModel;

// Lets the player choose up to five favourite cards.
class FavoriteCardSelectPresenter : public DisableTransitionSceneBase {
public:
    void Initialize(std::shared_ptr<FavoriteCardSelectModel> model);

protected:
    bool IsChanged() const override;

private:
    void Show();
    Task<> DecideAsync();

    Wired<CardIcon[]> _favoriteIcons{this, "_favoriteIcons"};
    Wired<CardListView> _listView{this, "_listView"};
    Wired<Button> _decideButton{this, "_decideButton"};
    Wired<Button> _removeButton{this, "_removeButton"};
    Wired<Toggle> _includeMainDeckToggle{this, "_includeMainDeckToggle"};
    std::shared_ptr<FavoriteCardSelectModel> _model;
};
