#include "features/club/items/ClubItemTargetIcon.h"

#include "core/Numbers.h"
#include "framework/adv/ADVFolderPath.h"
#include "master/club/ClubItemMaster.h"
#include "ui/cards/AttributeIcon.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/views/UnitLogo.h"

REGISTER_COMPONENT(ClubItemTargetIcon);

Task<> ClubItemTargetIcon::SetDataAsync(ClubItemTargetType type, int targetId)
{
    _unitLogoIcon->SetActive(false);
    _characterAttributeIcon->SetActive(false);
    _buffIconImage->SetActive(false);
    _characterIcon->SetActive(false);

    const auto showPicture = [this](std::shared_ptr<Picture> picture) {
        _buffIconImage->SetActive(picture != nullptr);
        _buffIconImage->SetPicture(std::move(picture));
    };
    switch (type) {
    case ClubItemTargetType::Unit:
        _unitLogoIcon->Show(targetId);
        break;
    case ClubItemTargetType::Attribute:
        _characterAttributeIcon->Show(targetId);
        break;
    case ClubItemTargetType::Parameter:
        showPicture(At(*_characterParameterIconSprites, targetId));
        break;
    case ClubItemTargetType::Character:
        _characterIcon->SetActive(true);
        return TextureExtensions::BindAsync(Orvel::ADV::ADVFolderPath::GetCharacterIconPath(targetId), _characterIcon);
    case ClubItemTargetType::All:
        showPicture(_allIconSprite);
        break;
    case ClubItemTargetType::None:
        break;
    }
    return {};
}
