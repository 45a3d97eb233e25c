#include "features/options/sounds/presets/LiveSEPresetListView.h"

#include "features/options/sounds/slots/LiveSEFavoriteCell.h"
#include "framework/ui/OnPress.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/input/InputField.h"

REGISTER_COMPONENT(LiveSEPresetListCell);
REGISTER_COMPONENT(LiveSEPresetListView);

void LiveSEPresetListCell::UpdateData(const LiveSEPresetModel::Pointer& model)
{
    // What is being typed belongs to the preset on which the player began.
    if (_model != model)
        _presetName->GetTextField()->Blur();
    _model = model;
    _presetName->ShowStored(model->Preset.Name);
    for (std::size_t index = 0; index < std::min(_contents.size(), model->SEModels.size()); ++index)
        _contents[index]->SetData(model->SEModels[index]);

    const bool isActive = model->Preset.IsActive;
    _activeMark->SetActive(isActive);
    _applyButton->SetInteractable(!isActive);
    _applyText->SetText(GetText(isActive ? CommonTextType::LiveSEPresetApplied : CommonTextType::LiveSEPresetApply));
}

void LiveSEPresetListCell::OnWake()
{
    _editButton->SetInteractable(Context.Edit != nullptr);
    OnPress(this, _editButton, [this] { return Context.Edit(_model); });
    OnPress(this, _resetButton, [this] { return Context.Reset(_model); });
    OnPress(this, _applyButton, [this] { return Context.Apply(_model); });
    _presetName->OnEndEdit().Subscribe(this,
                                       [this](const std::string& name) { Context.Rename(_model, name).Forget(); });
}
