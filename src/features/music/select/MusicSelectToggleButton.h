#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

// A button above a song list that switches between states. It shows the current state by an icon, and by a short text
// if there is one.
class MusicSelectToggleButton : public Component {
public:
    Ref<Button> GetButton() const { return _button; }
    void Render(int iconIndex, std::string_view balloonText = {});

private:
    Wired<Button> _button{this, "_button"};
    Wired<Image> _icon{this, "_icon"};
    Wired<Label> _balloonText{this, "_balloonText"};
    // The icon and its colour for each state. When there are no colours, the icon keeps the colour that it has in the
    // layout.
    Setting<std::vector<std::shared_ptr<Picture>>> _iconSprites{this, "_iconSprites"};
    Setting<std::vector<Color>> _iconColors{this, "_iconColors"};
};
