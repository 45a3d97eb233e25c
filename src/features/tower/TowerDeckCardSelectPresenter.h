#pragma once

#include "features/cards/decks/SlotCardSelectSceneBase.h"

class LiveStartTowerInfo;

class TowerDeckCardSelectPresenter : public SlotCardSelectSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveStartTowerInfo> towerInfo, int index,
                           std::shared_ptr<CardListContext> context);

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }
};
