#pragma once

#include "engine/graphics/Image.h"
#include "shared/objects/Card.h"

class AttributeIcon : public Component {
public:
    void Show(const Shared::Objects::Card& card);
    // This overload and the next one do nothing when the attribute does not exist.
    void Show(int attributeId);
    void Show(std::string_view attributeName);

private:
    Wired<Image> _attributeIcon{this, "_attributeIcon"};
    // In both lists, the first entry is for attribute 1.
    Setting<std::vector<std::shared_ptr<Picture>>> _attributeIconSprites{this, "_attributeIconSprites"};
    Setting<std::vector<Color>> _attributeColors{this, "_attributeColors"};
};
