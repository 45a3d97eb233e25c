#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/text/Label.h"

class CardIcon;
class HonorIcon;

namespace Shared::Objects {
struct RoomUser;
}

// Shows one place in a room, in the colour that belongs to it, and the member who has taken it.
class MultiMatchingUserView : public Component {
public:
    void Initialize(int index);
    void SetData(const Shared::Objects::RoomUser& userInfo);
    // Marks the member as gone. This is for rooms that are complete, in which nobody else can take the place any more.
    void SetLeft();
    void Clear();

private:
    Wired<CardIcon> _icon{this, "_icon"};
    Wired<Label> _name{this, "_name"};
    Wired<HonorIcon[]> _honorIcons{this, "_honorIcons"};
    WiredList<Graphic> _coloredImages{this, "_coloredImages"};
    Wired<Node> _matchingTextArea{this, "_matchingTextArea"};
    Wired<Node> _isPlayingArea{this, "_isPlayingArea"};
    // Shown when the member has left. Null on waiting screens, where the place is shown as free instead.
    Wired<Node> _leftArea{this, "_leftArea", Optional};
    Wired<Label[]> _matchingTexts{this, "_matchingTexts"};
};
