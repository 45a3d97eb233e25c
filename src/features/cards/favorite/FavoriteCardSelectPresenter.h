#pragma once

#include "app/header/StandardSceneBase.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Toggle.h"

class CardIcon;
class CardListView;
class FavoriteCardSelectModel;

// Lets the player choose up to five favourite cards.
class FavoriteCardSelectPresenter : public StandardSceneBase {
public:
    void Initialize(std::shared_ptr<FavoriteCardSelectModel> model);

private:
    void Show();
    Task<> DecideAsync();
    Task<> LeaveAsync();

    Wired<CardIcon[]> _favoriteIcons{this, "_favoriteIcons"};
    Wired<CardListView> _listView{this, "_listView"};
    Wired<Button> _decideButton{this, "_decideButton"};
    Wired<Button> _removeButton{this, "_removeButton"};
    Wired<Toggle> _includeMainDeckToggle{this, "_includeMainDeckToggle"};
    std::shared_ptr<FavoriteCardSelectModel> _model;
};
