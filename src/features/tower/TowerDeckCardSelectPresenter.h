#pragma once

#include "app/header/StandardSceneBase.h"
#include "engine/widgets/Button.h"
#include "shared/objects/Card.h"

class CardIconAndParametersView;
class CardListView;
class LiveStartTowerInfo;

// Chooses the card for one slot of a tower's deck. Deciding on none empties the slot.
class TowerDeckCardSelectPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveStartTowerInfo> towerInfo, int index);

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

private:
    Wired<CardIconAndParametersView> _beforeCardView{this, "_beforeCardView"};
    Wired<CardIconAndParametersView> _afterCardView{this, "_afterCardView"};
    Wired<CardListView> _listView{this, "_listView"};
    Wired<Button> _decideButton{this, "_decideButton"};
    std::shared_ptr<Shared::Objects::Card> _afterCard;
};
