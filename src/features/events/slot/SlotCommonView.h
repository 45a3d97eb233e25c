#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/services/EventData.h"

struct EventMaster;

// The way to the slot machine, with whoever can be won there and the coins that the player has. A layout has the parts
// that it wants.
class SlotCommonView : public Component {
public:
    void Initialize(const EventMaster* master, std::shared_ptr<Shared::Services::EventSlotData> slotData);

private:
    void ShowMembers();

    Wired<Label> _requiredStockText{this, "_requiredStockText", Optional};
    Wired<TextureImage[]> _sdCharaImages{this, "_sdCharaImages", Optional};
    Wired<TextureImage> _requiredStockIcon{this, "_requiredStockIcon", Optional};
    Wired<Button> _slotStartButton{this, "_slotStartButton", Optional};
};
