#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"

namespace Orvel::ADV {

// A title card, which stands as long as its clip plays.
class ADVViewTitleWindow : public Component {
public:
    Task<> ShowAsync(std::string text);

private:
    Wired<Label> _titleText{this, "_titleText"};
    Wired<ClipPlayer> _animation{this, "_animation"};
};

} // namespace Orvel::ADV
