#pragma once

#include "engine/scene/Component.h"
#include "engine/services/standins/PurchaseStoreStandIn.h"

namespace Engine {

class Button;
class Label;

// Where a real store would ask for money. It takes none, and says so.
class PurchasePanel : public Component {
public:
    // Answers once, and is gone then.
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
