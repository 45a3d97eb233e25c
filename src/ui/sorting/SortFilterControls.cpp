#include "ui/sorting/SortFilterControls.h"

#include "assets/sound/SoundExtensions.h"
#include "engine/layout/CloneShown.h"
#include "shared/helpers/Collections.h"
#include "ui/sorting/CheckBoxPanel.h"
#include "ui/sorting/SortFilterRadioButton.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(SortFilterControls);

Stream<SortFilterSetting> SortFilterControls::OnUpdateSetting() const
{
    return SoundExtensions::AddSE<SortFilterSetting>(_onUpdateSetting, OutgameSE::Select);
}

void SortFilterControls::SetValue(const SortFilterSetting& setting)
{
    _isReady = false;
    if (!_sortToggleList.empty()) {
        ToggleExtensions::ResetToggles(_sortToggleList, setting.SortType());
        _isAscendingToggle->Set(setting.SortDirection() == SortDirection::Ascending);
    }
    Orvel::Extensions::ZipExecute(
        _filterPanelList, setting.FilterValues(),
        [](Ref<CheckBoxPanel> panel, const std::set<int>& chosen) { panel->SetValue(chosen); });
    _isReady = true;
}

void SortFilterControls::OnWake()
{
    SoundExtensions::AddSE(_defaultButton->OnClick, OutgameSE::Select);
}

Ref<SortFilterRadioButton> SortFilterControls::AddSortButton(const std::string& name, std::string_view text)
{
    const Ref<SortFilterRadioButton> button = CloneShown(_radioButtonBase, _sortButtonArea);
    button->GetNode()->SetName(name);
    button->SetText(text);
    _sortToggleList.emplace_back(button->GetToggle())->OnChanged.Add(this, [this](bool isOn) {
        if (isOn)
            ProposeSetting();
    });
    return button;
}

Ref<CheckBoxPanel> SortFilterControls::AddFilterPanel()
{
    const Ref<CheckBoxPanel> panel = CloneShown(_checkBoxPanelBase, _filterArea);
    panel->GetNode()->SetName(fmt::format("group{}", _filterPanelList.size()));
    panel->OnValueChanged().Subscribe(this, [this] { ProposeSetting(); });
    return _filterPanelList.emplace_back(panel);
}

void SortFilterControls::Begin(std::shared_ptr<SortFilterChoice> choice)
{
    _choice = std::move(choice);
    if (_sortButtonArea) {
        _sortButtonArea->Parent()->SetActive(!_sortToggleList.empty());
        _isAscendingToggle->OnChanged.Add(this, [this] { ProposeSetting(); });
    }
    if (_filterArea)
        _filterArea->SetActive(!_filterPanelList.empty());
    SetValue(_choice->CurrentSetting());
}

void SortFilterControls::ApplyEdits()
{
    OnUpdateSetting().Subscribe(this, [this](const SortFilterSetting& setting) { _choice->UpdateSetting(setting); });
    OnClickDefaultButton().Add(this, [this] {
        _choice->ResetAll();
        SetValue(_choice->CurrentSetting());
    });
}

void SortFilterControls::ProposeSetting()
{
    if (!_isReady)
        return;

    const SortFilterSetting stored = _choice->CurrentSetting();
    int sortType = stored.SortType();
    SortDirection direction = stored.SortDirection();
    if (!_sortToggleList.empty()) {
        sortType = ToggleExtensions::GetOnIndex(_sortToggleList);
        direction = _isAscendingToggle->IsOn() ? SortDirection::Ascending : SortDirection::Descending;
    }
    std::vector<std::set<int>> filterValues = stored.FilterValues();
    for (std::size_t group = 0; group < _filterPanelList.size(); ++group)
        filterValues.at(group) = _filterPanelList[group]->GetOnValues();
    if (sortType >= 0)
        _onUpdateSetting.Emit({sortType, direction, std::move(filterValues)});
}
