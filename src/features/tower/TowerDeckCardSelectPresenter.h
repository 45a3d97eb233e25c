#pragma once

#include "features/cards/decks/SlotCardSelectSceneBase.h"

class LiveStartTowerInfo;

// The screen on which the player chooses a card for one slot of a tower's deck.
class TowerDeckCardSelectPresenter : public SlotCardSelectSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveStartTowerInfo> towerInfo, int index,
                           std::shared_ptr<CardListContext> context);

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }
};
