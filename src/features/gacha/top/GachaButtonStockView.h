#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"

struct GachaDrawMaster;
struct StockMaster;

// The price on a button for a draw.
class GachaButtonStockView : public Component {
public:
    void SetData(const GachaDrawMaster* draw, bool isSelectAudition);
    void SetTextStockAmount(std::string_view text) { _stockAmount->SetText(text); }

    const StockMaster* Master() const { return _master; }

protected:
    void OnWake() override { _affordableColor = _stockAmount->GetColor(); }

private:
    Wired<TextureImage> _stockIcon{this, "_stockIcon"};
    Wired<Label> _stockAmount{this, "_stockAmount"};
    Wired<Node> _objPaid{this, "_objPaid"};
    Wired<Node> _shortageMessage{this, "_shortageMessage", Optional};
    Setting<Color> _shortageColor{this, "_shortageColor"};
    Color _affordableColor;
    const StockMaster* _master = nullptr;
};
