#pragma once

#include "framework/appbase/QZVModuleBase.h"

namespace Engine {
class ClipPlayer;
}

// Stands between the title and the first screen, and lifts when that opens.
class TitleTransitModule : public QZVModuleBase {
public:
    Task<> CloseAsync() override;

private:
    Wired<ClipPlayer> _closeAnimation{this, "_closeAnimation"};
};
