#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

struct EventMaster;

// The column of buttons on an event's main screen: missions, achievements and the shop. Below these are the buttons
// that the kind of event adds.
class EventCommonButtonsView : public Component {
public:
    void Initialize(const EventMaster* master);
    // Moves the button into the column, which sets its place and size.
    void AddButton(Ref<Button> button);

private:
    void ShowShop(const EventMaster* master);

    Wired<Button> _missionButton{this, "_missionButton"};
    Wired<Button> _achievementButton{this, "_achievementButton"};
    Wired<Button> _exchangeShopButton{this, "_exchangeShopButton"};
    Wired<Node> _requiredStock{this, "_requiredStock"};
    Wired<TextureImage> _requiredStockIcon{this, "_requiredStockIcon"};
    Wired<Label> _requiredStockText{this, "_requiredStockText"};
};
