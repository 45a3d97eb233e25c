#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"

namespace Orvel::ADV {

// A title card. It is visible as long as its animation plays.
class ADVViewTitleWindow : public Component {
public:
    Task<> ShowAsync(std::string text);

private:
    Wired<Label> _titleText{this, "_titleText"};
    Wired<ClipPlayer> _animation{this, "_animation"};
};

} // namespace Orvel::ADV
