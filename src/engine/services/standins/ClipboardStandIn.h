#pragma once

#include "engine/services/Clipboard.h"
#include "engine/services/standins/StandIn.h"

namespace Engine {

// Uses the system's clipboard. Without a window, and in tests with a stepped clock, the game keeps the text itself.
class ClipboardStandIn : public Clipboard, public StandIn<ClipboardStandIn> {
public:
    std::string Text() override;
    void SetText(std::string_view text) override;

private:
    std::string _ownText;
};

} // namespace Engine
