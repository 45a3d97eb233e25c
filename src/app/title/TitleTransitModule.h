#pragma once

#include "framework/appbase/QZVModuleBase.h"

namespace Engine {
class ClipPlayer;
}

// Covers the screen between the title and the first screen of the game. When that screen has opened, the cover
// disappears with an animation.
class TitleTransitModule : public QZVModuleBase {
public:
    Task<> CloseAsync() override;

private:
    Wired<ClipPlayer> _closeAnimation{this, "_closeAnimation"};
};
