#pragma once

#include "features/shop/ConsumableIAPManager.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class StockIcon;

namespace Engine {
class Label;
class TextureImage;
} // namespace Engine

// A product with its price. Plain diamonds and special packs have layouts of their own; the parts that only one of them
// has are Optional.
class ConsumableItemListCell : public SelectableListItemViewBase<ConsumableIAPManager::Item> {
public:
    void UpdateData(const ConsumableIAPManager::Item& item) override;

    Event<>& OnSelected() override { return _selectButton->OnClick; }

protected:
    void OnWake() override;

private:
    void ShowLimits();

    Wired<Button> _selectButton{this, "_selectButton"};
    Wired<Label> _price{this, "_price"};
    // The parent nodes of these two labels are shown and hidden, not the labels themselves.
    Wired<Label> _endAt{this, "_endAt"};
    Wired<Label> _remainingNum{this, "_remainingNum"};
    Wired<Label> _name{this, "_name"};
    Wired<Label> _description{this, "_description", Optional};
    Wired<Node> _campaignLabel{this, "_campaignLabel", Optional};
    Wired<StockIcon> _icon{this, "_icon", Optional};
    Wired<TextureImage> _image{this, "_image", Optional};
    Wired<Button> _detailButton{this, "_detailButton", Optional};
    Wired<Button> _rewardConfirmButton{this, "_rewardConfirmButton", Optional};
    ConsumableIAPManager::Item _item;
};

class ConsumableItemListView
    : public SelectableVerticalGridListManager<ConsumableItemListCell, ConsumableIAPManager::Item> {};
