#include "ui/lists/ImageListView.h"

#include "assets/caches/TextureCache.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(ImageListCell);
REGISTER_COMPONENT(ImageListView);

void ImageListCell::UpdateData(const std::string& path)
{
    TextureExtensions::BindAsync(TextureCache::Instance().GetOrLoadAsync(path), _image, _canceller.Token()).Forget();
}
