#pragma once

#include "engine/graphics/Image.h"
#include "engine/graphics/TextureImage.h"

class AttributeIcon;
enum class ClubItemTargetType;
class UnitLogo;

// The icon for what a club item strengthens: the cards of a band, an attribute or a character, one parameter of all
// cards, or all cards.
class ClubItemTargetIcon : public Component {
public:
    Task<> SetDataAsync(ClubItemTargetType type, int targetId);

private:
    Wired<UnitLogo> _unitLogoIcon{this, "_unitLogoIcon"};
    Wired<AttributeIcon> _characterAttributeIcon{this, "_characterAttributeIcon"};
    Wired<Image> _buffIconImage{this, "_buffIconImage"};
    Wired<TextureImage> _characterIcon{this, "_characterIcon"};
    // Indexed by the position of the parameter in Card::GetParameters().
    Setting<std::vector<std::shared_ptr<Picture>>> _characterParameterIconSprites{this,
                                                                                  "_characterParameterIconSprites"};
    Setting<std::shared_ptr<Picture>> _allIconSprite{this, "_allIconSprite"};
};
