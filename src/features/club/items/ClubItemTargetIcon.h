#pragma once

#include "engine/graphics/Image.h"
#include "engine/graphics/TextureImage.h"

class AttributeIcon;
enum class ClubItemTargetType;
class UnitLogo;

// The sign of those whose parameters a club item raises: a unit, an attribute, a parameter, a character, or everybody.
class ClubItemTargetIcon : public Component {
public:
    // Done when it is in place.
    Task<> SetDataAsync(ClubItemTargetType type, int targetId);

private:
    Wired<UnitLogo> _unitLogoIcon{this, "_unitLogoIcon"};
    Wired<AttributeIcon> _characterAttributeIcon{this, "_characterAttributeIcon"};
    Wired<Image> _buffIconImage{this, "_buffIconImage"};
    Wired<TextureImage> _characterIcon{this, "_characterIcon"};
    // By the parameter's index.
    Setting<std::vector<std::shared_ptr<Picture>>> _characterParameterIconSprites{this,
                                                                                  "_characterParameterIconSprites"};
    Setting<std::shared_ptr<Picture>> _allIconSprite{this, "_allIconSprite"};
};
