#pragma once

#include "engine/services/Clipboard.h"
#include "engine/services/standins/StandIn.h"

namespace Engine {

// The system's clipboard. Without a window, and under the stepped clock, it is one of the game's own.
class ClipboardStandIn : public Clipboard, public StandIn<ClipboardStandIn> {
public:
    std::string Text() override;
    void SetText(std::string_view text) override;

private:
    std::string _ownText;
};

} // namespace Engine
