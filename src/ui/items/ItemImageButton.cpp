#include "ui/items/ItemImageButton.h"

#include "engine/layout/CloneShown.h"
#include "master/items/StockMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(ItemImageButton);

void ItemImageButton::AddImage(const StockMaster* stock)
{
    const Ref<TextureImage> image = CloneShown(_imageBase, _imagesParent);
    ShowTexture(stock->GetTextureAsync(), image);
}

void ItemImageButton::SetInteractable(bool isInteractable)
{
    _button->SetInteractable(isInteractable);
    _disableText->SetActive(!isInteractable);
}
