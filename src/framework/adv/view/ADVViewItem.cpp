#include "framework/adv/view/ADVViewItem.h"

#include "core/Files.h"
#include "framework/adv/ADVTable.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewItem, ADVViewObjectBase);

void ADVViewItem::Initialize(const std::string& itemName)
{
    const std::string name = ADVTable::Resolve(ADVTable::Item(), itemName);
    _image->SetPicture(SafePath(name) ? Picture::Load(name) : nullptr);
    _image->NativeSize();
}

} // namespace Orvel::ADV
