#include "ui/tabs/RichToggle.h"

#include "engine/text/Label.h"

REGISTER_COMPONENT(RichToggle);

void RichToggle::SetText(std::string_view text)
{
    SetOnText(text);
    SetOffText(text);
}

void RichToggle::SetOnText(std::string_view text)
{
    if (_onText)
        _onText->SetText(text);
}

void RichToggle::SetOffText(std::string_view text)
{
    if (_offText)
        _offText->SetText(text);
}

void RichToggle::OnStart()
{
    _toggle->State().Subscribe(this, [this](bool isOn) { Render(isOn); });
}

void RichToggle::Render(bool isOn)
{
    if (_onText)
        _onText->SetActive(isOn);
    if (_offText)
        _offText->SetActive(!isOn);
    for (const Ref<Node>& node : _onObjects)
        node->SetActive(isOn);
    for (const Ref<Node>& node : _offObjects)
        node->SetActive(!isOn);
}
