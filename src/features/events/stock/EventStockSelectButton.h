#pragma once

#include "engine/scene/Component.h"

struct StockMaster;

namespace Engine {
class Button;
class Label;
class TextureImage;
} // namespace Engine

// Opens the choice of how much of an event's stock a play takes, and tells what has been chosen.
class EventStockSelectButton : public Component {
public:
    // Shows it. `price` is that of a play with single rewards.
    void Initialize(const StockMaster* stock, int price);

    // What the player has chosen, halved until there is stock for it; 0 when even the price is too much.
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
