#include "ui/lists/ImageListView.h"

#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(ImageListCell);
REGISTER_COMPONENT(ImageListView);

void ImageListCell::UpdateData(const std::string& path)
{
    ShowTexture(path, _image);
}
