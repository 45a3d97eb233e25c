#include "ui/items/ItemImageButton.h"

#include "engine/layout/Clone.h"
#include "master/items/StockMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(ItemImageButton);

void ItemImageButton::AddImage(const StockMaster* stock)
{
    const Ref<TextureImage> image = Clone<TextureImage>(_imageBase, _imagesParent);
    image->SetActive(true);
    ShowTexture(stock->GetTextureAsync(), image);
}

void ItemImageButton::SetInteractable(bool isInteractable)
{
    _button->SetInteractable(isInteractable);
    _disableText->SetActive(!isInteractable);
}
