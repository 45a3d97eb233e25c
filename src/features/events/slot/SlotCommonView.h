#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/services/EventData.h"

struct EventMaster;

// The button that opens the slot machine, with the characters who are pictured on the prizes, and the number of coins
// that the player has. All parts are optional, so each layout contains only those that it needs.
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
