#include "framework/adv/view/ADVViewCharacterIcon.h"

#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVFolderPath.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewCharacterIcon, ADVViewObjectBase);

Task<> ADVViewCharacterIcon::InitializeAsync(int characterId)
{
    auto icon = co_await ADVAssetLoader::LoadAsync<Picture>(ADVFolderPath::GetCharacterIconPath(characterId));
    _image->SetPicture(std::move(icon));
    _image->NativeSize();
}

} // namespace Orvel::ADV
