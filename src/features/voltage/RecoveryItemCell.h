#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "framework/ui/Spinner.h"

struct StockMaster;

// One kind of item that recovers stamina. The player sets how many of it to use.
class RecoveryItemCell : public Component {
public:
    void Initialize(const StockMaster* item);

    const StockMaster* Item() const { return _item; }
    int UsingNum() const { return _spinner->IntValue(); }
    int Recovery() const;
    Stream<float> OnChanged() const { return _spinner->OnValueChanged(); }

    // Limits how many items the player can choose. Together they may recover at most `recovery` points of stamina. The
    // player cannot choose more items than they own.
    void LimitTo(int recovery);

private:
    Wired<Image> _icon{this, "_icon"};
    Wired<Label> _nameText{this, "_nameText"};
    Wired<Label> _recoveryText{this, "_recoveryText"};
    Wired<Label> _ownedText{this, "_ownedText"};
    Wired<Orvel::UI::Spinner> _spinner{this, "_spinner"};
    const StockMaster* _item = nullptr;
};
