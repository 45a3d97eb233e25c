#include "features/options/sounds/presets/LiveSEPresetListView.h"

#include "features/options/sounds/slots/LiveSEFavoriteCell.h"
#include "framework/ui/OnPress.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/input/InputField.h"

REGISTER_COMPONENT(LiveSEPresetListCell);
REGISTER_COMPONENT(LiveSEPresetListView);

void LiveSEPresetListCell::UpdateData(const LiveSEPresetModel::Pointer& model)
{
    _model = model;
    _presetName->Edit([model] { return model->Preset.Name; }, std::bind_front(Context.Rename, model));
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
}
