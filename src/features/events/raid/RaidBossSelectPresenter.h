#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "features/events/common/EventSceneBase.h"
#include "shared/services/EventData.h"

class DeckPowerView;
class RaidBossSelectListView;
class TitleHeaderModule;

// The screen on which the player chooses the boss that they attack in the next live, alone or with others.
class RaidBossSelectPresenter : public EventSceneBase {
public:
    static void Load(const EventMaster* master, bool isMulti);

    using EventSceneBase::InitializeAsync;
    Task<> InitializeAsync(const EventMaster* master, bool isMulti);

private:
    void ShowDeckPower(const RaidBossMaster* boss);
    void Select(const Shared::Services::RaidBossInfo& boss);
    void ConnectButtons();

    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    Wired<RaidBossSelectListView> _raidBossSelectListView{this, "_raidBossSelectListView"};
    Wired<DeckPowerView> _deckPowerView{this, "_deckPowerView"};
    Wired<Node> _deckPowerBossBonus{this, "_deckPowerBossBonus"};
    Wired<Button> _joinButton{this, "_joinButton"};
    Wired<Button> _createRoomButton{this, "_createRoomButton"};
    Wired<Button> _findRoomButton{this, "_findRoomButton"};
    Wired<Label> _totalDefeatCount{this, "_totalDefeatCount"};
    Wired<Node> _noBoss{this, "_noBoss"};
    std::optional<Shared::Services::RaidBossInfo> _currentBossInfo;
    bool _isMulti = false;
};
