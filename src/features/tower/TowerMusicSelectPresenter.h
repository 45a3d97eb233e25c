#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/tower/TowerStageListData.h"

class MusicDetailWindowView;
class MusicSelectModule;

class TowerMusicSelectPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    Task<> InitializeAsync(TowerStageListData floor);

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

private:
    ModuleField<MusicSelectModule> _musicSelectModule{this, "_musicSelectModule", {.ForceUnload = true}};
    Wired<MusicDetailWindowView> _detailWindow{this, "_detailWindow"};
};
