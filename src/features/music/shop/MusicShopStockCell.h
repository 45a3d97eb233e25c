#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

enum class MusicCategory;

// Shows how many medals the player has for one category of songs, and how many of these can also pay for songs that the
// player gives to friends.
class MusicShopStockCell : public Component {
public:
    void UpdateCell(MusicCategory category);

protected:
    void OnWake() override;

private:
    Wired<TextureImage> _stockImage{this, "_stockImage"};
    Wired<Label> _stockName{this, "_stockName"};
    Wired<Label> _stockAmount{this, "_stockAmount"};
    Wired<Button> _stockDetailButton{this, "_stockDetailButton"};
    Wired<Node> _stockDetailPanel{this, "_stockDetailPanel"};
    Wired<Label> _stockAmountGiftOK{this, "_stockAmountGiftOK"};
    Wired<Label> _stockAmountGiftNG{this, "_stockAmountGiftNG"};
    MusicCategory _currentCategory{};
};
