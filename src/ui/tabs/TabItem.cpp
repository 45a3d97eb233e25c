#include "ui/tabs/TabItem.h"

#include "engine/text/Label.h"

REGISTER_COMPONENT(TabItem);

Ref<Toggle> TabItem::SetData(std::string_view text)
{
    GetNode()->MoveLast();
    _onText->SetText(text);
    _offText->SetText(text);

    _toggle->OnChanged.RemoveAll();
    _toggle->State().Subscribe(this, [this](bool isOn) {
        _onText->SetActive(isOn);
        _offText->SetActive(!isOn);
    });
    return _toggle;
}
