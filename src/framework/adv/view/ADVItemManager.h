#pragma once

#include "framework/adv/view/ADVViewItem.h"

namespace Orvel::ADV {

// The layer of the stage for pictures of things, such as a letter. Each picture is a child node of this layer.
class ADVItemManager : public Component {
public:
    Ref<ADVViewObjectBase> Create(const std::string& itemName);

private:
    Wired<ADVViewItem> _itemTemplate{this, "_itemTemplate"};
};

} // namespace Orvel::ADV
