#include "features/options/sounds/slots/LiveSEFavoriteView.h"

#include "ui/input/InputField.h"

REGISTER_COMPONENT(LiveSEFavoriteListView);
REGISTER_COMPONENT(LiveSEFavoriteView);

void LiveSEFavoriteListView::RenderSettable(const LiveSEMaster* target)
{
    for (const Ref<LiveSEFavoriteCell>& cell : Cells())
        cell->SetButtonInteractable(target);
}

void LiveSEFavoriteView::Initialize(std::string presetName)
{
    _storedName = std::move(presetName);
    ResetName();
    _nameInputField->OnEndEdit().Subscribe(this, [this](const std::string& name) { _presetName = name; });
}

void LiveSEFavoriteView::ResetName()
{
    _presetName = _storedName;
    _nameInputField->SetText(_presetName);
}
