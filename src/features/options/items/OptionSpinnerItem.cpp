#include "features/options/items/OptionSpinnerItem.h"

#include "assets/sound/SoundExtensions.h"
#include "framework/ui/OnPress.h"

REGISTER_COMPONENT(OptionSpinnerItem);

void OptionSpinnerItem::Initialize(float defaultValue)
{
    SoundExtensions::AddSE(_spinner);
    OnPress(this, _resetButton, [this, defaultValue] { SetValue(defaultValue); });
}
