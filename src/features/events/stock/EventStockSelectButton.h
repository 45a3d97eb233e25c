#pragma once

#include "engine/scene/Component.h"

struct StockMaster;

namespace Engine {
class Button;
class Label;
class TextureImage;
} // namespace Engine

// Shows how many tickets, or other items of an event, the next play costs. A press lets the player choose to pay more
// for more rewards.
class EventStockSelectButton : public Component {
public:
    // Shows the button. `price` is the cost of a play whose rewards are not multiplied.
    void Initialize(const StockMaster* stock, int price);

    // Returns how much the next play costs. This is the amount that the player has chosen. If they cannot pay that
    // much, it is halved until they can. If they cannot even pay `price`, returns 0.
    int UseAmount() const { return _useAmount; }

private:
    Task<> ChooseAsync();
    void UpdateAmount();

    Wired<Button> _button{this, "_button"};
    Wired<Label> _priceText{this, "_priceText"};
    Wired<TextureImage> _image{this, "_image"};
    Wired<Label> _balloonText{this, "_balloonText"};
    const StockMaster* _stock = nullptr;
    int _price = 0;
    int _useAmount = 0;
};
