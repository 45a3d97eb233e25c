#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "ui/lists/SelectableListItemViewBase.h"

class LoopText;
struct MusicMaster;
class MusicPurchaseBonusButton;
class MusicShopModel;

// One song of the shop, with its price, and with buttons to play its preview and to put it on the wish list.
class MusicShopListCell : public SelectableListItemViewBase<const MusicMaster*, std::shared_ptr<MusicShopModel>> {
public:
    void UpdateData(const MusicMaster* const& music) override;

    const MusicMaster* Music() const { return _music; }
    Event<>& OnSelected() override { return _selectButton->OnClick; }
    Ref<Button> PreviewButton() const { return _previewButton; }
    Ref<Button> PreviewStopButton() const { return _previewStopButton; }
    Ref<Button> WishlistButton() const { return _wishlist; }

private:
    void ShowSong();

    Wired<Button> _selectButton{this, "_selectButton"};
    Wired<TextureImage> _jacket{this, "_jacket"};
    Wired<LoopText> _title{this, "_title"};
    Wired<Label> _unitName{this, "_unitName"};
    Wired<Node> _owned{this, "_owned"};
    Wired<Button> _wishlist{this, "_wishlist"};
    Wired<Node> _wished{this, "_wished"};
    Wired<Button> _previewButton{this, "_previewButton"};
    Wired<Button> _previewStopButton{this, "_previewStopButton"};
    Wired<TextureImage> _stockImage{this, "_stockImage"};
    Wired<Label> _stockPrice{this, "_stockPrice"};
    Wired<MusicPurchaseBonusButton> _purchaseBonusButton{this, "_purchaseBonusButton"};
    const MusicMaster* _music = nullptr;
};
