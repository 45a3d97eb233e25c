#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

// A switch above a song list, which shows its state by an icon and perhaps a word.
class MusicSelectToggleButton : public Component {
public:
    Ref<Button> GetButton() const { return _button; }
    void Render(int iconIndex, std::string_view balloonText = {});

private:
    Wired<Button> _button{this, "_button"};
    Wired<Image> _icon{this, "_icon"};
    Wired<Label> _balloonText{this, "_balloonText"};
    // Both by state. Without colours the icon keeps its own.
    Setting<std::vector<std::shared_ptr<Picture>>> _iconSprites{this, "_iconSprites"};
    Setting<std::vector<Color>> _iconColors{this, "_iconColors"};
};
