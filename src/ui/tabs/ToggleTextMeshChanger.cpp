#include "ui/tabs/ToggleTextMeshChanger.h"

#include "engine/text/Label.h"
#include "engine/widgets/Toggle.h"

REGISTER_COMPONENT(ToggleTextMeshChanger);

void ToggleTextMeshChanger::OnStart()
{
    const Ref<Toggle> toggle = GetNode()->Get<Toggle>();
    if (!toggle || !_onText || !_offText)
        return;
    toggle->State().Subscribe(this, [this](bool isOn) {
        _onText->SetAlpha(isOn ? 1 : 0);
        _offText->SetAlpha(isOn ? 0 : 1);
    });
}
