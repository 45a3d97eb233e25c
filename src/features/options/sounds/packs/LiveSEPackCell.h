#pragma once

#include "features/options/sounds/LiveSEPackModel.h"
#include "ui/lists/SelectableListItemViewBase.h"

class HoldButton;

// One pack in the list. A long press opens a popup with its details.
class LiveSEPackCell : public SelectableListItemViewBase<LiveSEPackModel::Pointer> {
public:
    void UpdateData(const LiveSEPackModel::Pointer& pack) override;

protected:
    void OnWake() override;

private:
    Wired<HoldButton> _holdButton{this, "_holdButton"};
    Wired<Image> _jacketImage{this, "_jacketImage"};
    Wired<Node> _select{this, "_select"};
    Wired<Node> _notOwned{this, "_notOwned"};
    Wired<Label> _purchaseLimitText{this, "_purchaseLimitText"};
    Wired<Label> _availableLimitText{this, "_availableLimitText"};
    Wired<Node> _newIcon{this, "_newIcon"};
    LiveSEPackModel::Pointer _model;
};
