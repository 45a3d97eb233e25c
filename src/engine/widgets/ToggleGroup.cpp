#include "engine/widgets/ToggleGroup.h"

#include "engine/base/OnExit.h"
#include "engine/scene/Node.h"
#include "engine/widgets/Toggle.h"

namespace Engine {

REGISTER_COMPONENT(ToggleGroup);

std::vector<Ref<Toggle>> ToggleGroup::Toggles() const
{
    auto toggles = GetNode()->FindAll<Toggle>(WithInactive);
    for (const Ref<Toggle>& toggle : _joined)
        if (toggle && !toggle->IsWithin(*GetNode()))
            toggles.push_back(toggle);
    std::erase_if(toggles, [this](const Ref<Toggle>& toggle) { return toggle->Group().Get() != this; });
    return toggles;
}

std::vector<Ref<Toggle>> ToggleGroup::TogglesOn() const
{
    auto toggles = Toggles();
    std::erase_if(toggles, [](const Ref<Toggle>& toggle) { return !toggle->IsOn(); });
    return toggles;
}

void ToggleGroup::SwitchAllOff(bool tell)
{
    OnExit restore([this, allowed = AllowsNone()] { _allowNone = allowed; });
    _allowNone = true;
    for (const Ref<Toggle>& toggle : TogglesOn())
        if (toggle)
            tell ? toggle->Set(false) : toggle->SetSilently(false);
}

void ToggleGroup::Join(Ref<Toggle> toggle)
{
    std::erase_if(_joined, [&](const Ref<Toggle>& joined) { return !joined || joined == toggle; });
    _joined.push_back(toggle);
}

} // namespace Engine
