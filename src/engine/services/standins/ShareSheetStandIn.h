#pragma once

#include "engine/base/Ref.h"
#include "engine/services/ShareSheet.h"
#include "engine/services/standins/StandIn.h"

namespace Engine {

class SharePanel;

// Shows text, address and picture on a panel, from which the text can be copied.
class ShareSheetStandIn : public ShareSheet, public StandIn<ShareSheetStandIn> {
public:
    void Share(SharedContent content) override;

private:
    Ref<SharePanel> _panel;
};

} // namespace Engine
