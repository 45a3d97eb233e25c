#pragma once

#include "engine/scene/Component.h"
#include "engine/services/standins/PurchaseStoreStandIn.h"

namespace Engine {

class Button;
class Label;

// Takes the place of the dialog in which a real store asks for money. It tells the player that no money is taken.
class PurchasePanel : public Component {
public:
    // When the player has chosen, calls `answer` and then destroys the panel.
    void Show(const StoreProduct& product, std::function<void(PurchaseStoreStandIn::Answer)> answer);

protected:
    void OnWake() override;
    void UpdateEarly() override;

private:
    void Give(PurchaseStoreStandIn::Answer answer);

    Wired<Label> _title{this, "_title"};
    Wired<Label> _price{this, "_price"};
    Wired<Button> _buyButton{this, "_buyButton"};
    Wired<Button> _cancelButton{this, "_cancelButton"};
    std::function<void(PurchaseStoreStandIn::Answer)> _answer;
};

} // namespace Engine
