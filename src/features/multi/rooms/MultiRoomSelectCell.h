#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/streams/Stream.h"
#include "engine/text/Label.h"
#include "engine/widgets/Toggle.h"

struct MultiRoomMaster;

// Shows one kind of room, and how strong the deck must be for it. The cell is locked if the player's deck is too weak.
class MultiRoomSelectCell : public Component {
public:
    Task<> SetDataAsync(const MultiRoomMaster* master, int currentTotalPower);
    void SetOn(bool isOn) { _toggle->Set(isOn); }
    // Emits the room's id whenever the cell is switched on, and on subscribing if it is on already.
    Stream<int> OnPush();

private:
    Wired<Node> _minimumDeckPowerArea{this, "_minimumDeckPowerArea"};
    Wired<Label> _minimumDeckPowerText{this, "_minimumDeckPowerText"};
    Wired<Node> _lockedObject{this, "_lockedObject"};
    Wired<Node> _lockedIcon{this, "_lockedIcon"};
    Wired<Toggle> _toggle{this, "_toggle"};
    Wired<TextureImage> _backgroundImage{this, "_backgroundImage"};
    const MultiRoomMaster* _master = nullptr;
};
