#include "features/medley/booth/MedleyEditListView.h"

#include "engine/canvas/Rect.h"
#include "features/medley/MedleyIconGrid.h"
#include "framework/ui/OnPress.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/input/InputField.h"

REGISTER_COMPONENT(MedleyEditListCell);
REGISTER_COMPONENT(MedleyEditListView);

void MedleyEditListCell::UpdateData(const DJBoothModel::Setlist& medley)
{
    _medley = medley;
    _title->Edit([medley] { return medley->Title; }, std::bind_front(Context->Rename, medley));
    _medleyIcon->SetData(medley->GetMusics(), true);
    _openMark->SetActive(medley->IsActive);
    _openText->SetText(GetText(medley->IsActive ? CommonTextType::IsPublic : CommonTextType::MakePublic));
    UpdateButtons();
}

void MedleyEditListCell::UpdateButtons()
{
    const MedleyEditListState& state = *Context;
    const bool isOpen = _medley->IsActive;
    const bool isValid = _medley->IsValidMedley();
    const bool hasSong = std::ranges::any_of(_medley->MusicIds, [](int id) { return id != 0; });
    const bool canEdit = !state.IsSwapMode && !state.IsSavePopup;

    _title->SetInteractable(!state.IsSwapMode);
    _clearButton->SetInteractable(canEdit && hasSong && !isOpen);
    _editButton->SetInteractable(canEdit);
    _playButton->SetInteractable(canEdit && isValid);
    // One set list must stay open to visitors, so the last open one cannot be closed.
    _openButton->SetInteractable(canEdit && isValid && (!isOpen || state.OpenMedlaysCount > 1));
    _openButton->SetActive(!state.IsSavePopup || isOpen);
    _saveButton->SetInteractable(!state.IsSwapMode);
    _saveButton->SetActive(state.IsSavePopup && !isOpen);
    _swapCoverButton->SetActive(state.IsSwapMode);
    _selectedFrame->SetActive(state.IsSwapMode && state.SelectedSetlist == _medley);
}

void MedleyEditListCell::OnWake()
{
    OnPress(this, _clearButton, [this] { return Context->Clear(_medley); });
    OnPress(this, _editButton, [this] { return Context->Edit(_medley); });
    OnPress(this, _openButton, [this] { return Context->Open(_medley); });
    OnPress(this, _saveButton, [this] { return Context->Save(_medley); });
    OnPress(this, _playButton, [this] { return Context->Play(_medley); });
    OnPress(this, _swapCoverButton, [this] { Context->SelectForSwap(_medley, GetNode()->Get<Rect>()); });
}
