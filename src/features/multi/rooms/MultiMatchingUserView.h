#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/text/Label.h"

class CardIcon;
class HonorIcon;

namespace Shared::Objects {
struct RoomUser;
}

// One place in a room, in its colour, with the member who has taken it.
class MultiMatchingUserView : public Component {
public:
    void Initialize(int index);
    void SetData(const Shared::Objects::RoomUser& userInfo);
    // In the middle of a game.
    void SetLeft();
    void Clear();

private:
    Wired<CardIcon> _icon{this, "_icon"};
    Wired<Label> _name{this, "_name"};
    Wired<HonorIcon[]> _honorIcons{this, "_honorIcons"};
    WiredList<Graphic> _coloredImages{this, "_coloredImages"};
    Wired<Node> _matchingTextArea{this, "_matchingTextArea"};
    Wired<Node> _isPlayingArea{this, "_isPlayingArea"};
    Wired<Node> _leftArea{this, "_leftArea", Optional}; // a waiting room has none: there the place is free again
    Wired<Label[]> _matchingTexts{this, "_matchingTexts"};
};
