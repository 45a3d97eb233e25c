#pragma once

#include "app/header/StandardSceneBase.h"
#include "shared/logic/LiveTypes.h"

class DeckPowerView;
struct EventMaster;
class MultiRoomSelectCell;

namespace Engine {
class Button;
class Label;
} // namespace Engine

// The screen on which the player chooses a kind of room. The player can then join a public room, or create or enter a
// private room.
class MultiRoomSelectPresenter : public StandardSceneBase {
public:
    static void Load(LiveType liveType, const EventMaster* eventMaster);

    using StandardSceneBase::InitializeAsync;
    // `eventMaster` is the event to which the rooms belong, or null. In battles, its bonuses raise the power of the
    // player's deck.
    Task<> InitializeAsync(LiveType liveType, const EventMaster* eventMaster);

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

private:
    Task<> ShowRoomsAsync(LiveType liveType, int deckPower);
    void ConnectButtons(bool isBattle, const EventMaster* eventMaster);

    Wired<MultiRoomSelectCell[]> _cells{this, "_cells"};
    Wired<DeckPowerView> _deckPowerView{this, "_deckPowerView"};
    Wired<Node> _eventBonus{this, "_eventBonus"};
    Wired<Button> _joinButton{this, "_joinButton"};
    Wired<Button> _createRoomButton{this, "_createRoomButton"};
    Wired<Button> _findRoomButton{this, "_findRoomButton"};
    Wired<Node> _privateRoomObject{this, "_privateRoomObject"};
    int _roomId = 0;
};
