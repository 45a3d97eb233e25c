#pragma once

#include "framework/adv/view/ADVViewItem.h"

namespace Orvel::ADV {

// The layer of the items. They are child nodes of this layer.
class ADVItemManager : public Component {
public:
    Ref<ADVViewObjectBase> Create(const std::string& itemName);

private:
    Wired<ADVViewItem> _itemTemplate{this, "_itemTemplate"};
};

} // namespace Orvel::ADV
