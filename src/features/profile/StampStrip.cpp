#include "features/profile/StampStrip.h"

#include "master/profile/ProfileMasters.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(StampStripCell);
REGISTER_COMPONENT(StampStrip);

void StampStripCell::UpdateData(const StampMaster* const& stamp)
{
    TextureExtensions::BindAsync(stamp->GetTextureAsync(), _image).Forget();
}
