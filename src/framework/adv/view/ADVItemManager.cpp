#include "framework/adv/view/ADVItemManager.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVItemManager);

Ref<ADVViewObjectBase> ADVItemManager::Create(const std::string& itemName)
{
    const Ref<ADVViewItem> item = Clone<ADVViewItem>(_itemTemplate, GetNode());
    item->Initialize(itemName);
    return item;
}

} // namespace Orvel::ADV
