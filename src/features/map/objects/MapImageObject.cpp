#include "features/map/objects/MapStaticObject.h"
#include "master/town/MapObjectMaster.h"
#include "ui/effects/TextureExtensions.h"

namespace {

class MapImageObject : public MapStaticObject {
    Task<> CreateAsync() override
    {
        ShowPictureAsync().Forget();
        return {};
    }

    Task<> ShowPictureAsync()
    {
        const std::string path = "ondemand/map_object/" + Data->Master->FileName;
        co_await TextureExtensions::BindAsync(path, _imageObject, LoadingLook::Transparent);
        _imageObject->NativeSize();
    }

    Wired<TextureImage> _imageObject{this, "_imageObject"};
};

} // namespace

REGISTER_COMPONENT(MapImageObject, MapStaticObject);
