#pragma once

#include "framework/appbase/QZVModuleBase.h"

namespace Engine {
class ClipPlayer;
}

// Covers the change from the title to the first screen. When that screen opens, the cover goes with an animation.
class TitleTransitModule : public QZVModuleBase {
public:
    Task<> CloseAsync() override;

private:
    Wired<ClipPlayer> _closeAnimation{this, "_closeAnimation"};
};
