#pragma once

#include "engine/graphics/Image.h"
#include "engine/graphics/TextureImage.h"

class AttributeIcon;
enum class ClubItemTargetType;
class UnitLogo;

// The icon for the target of a club item. The item raises the parameters of its target, which is a band, an attribute,
// a single parameter, a character, or everybody.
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
