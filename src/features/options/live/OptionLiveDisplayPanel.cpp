#include "features/options/live/OptionLiveDisplayPanel.h"

#include "assets/sound/SoundExtensions.h"
#include "features/music/prepare/NeedLivePassButton.h"
#include "framework/appbase/Option.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(OptionLiveDisplayPanel, OptionPanelBase);

Task<> OptionLiveDisplayPanel::InitializeAsync()
{
    SetInfoButton(_mirrorInfoButton, CommonTextType::OptionMirrorDescription);
    SetInfoButton(_effectInfoButton, CommonTextType::OptionEffectDescription);
    co_await _fastSlowLock->InitializeAsync();
    _fastSlow->SetInteractable(_fastSlowLock->HasLivePass());

    UpdateData();
    for (const auto& [toggle, field] : Switches())
        SoundExtensions::AddSE(toggle->OnChanged);
    ToggleExtensions::OnSelectChanged(_resolutions);
}

void OptionLiveDisplayPanel::UpdateData()
{
    for (const auto& [toggle, field] : Switches())
        toggle->SetSilently(Option::Current().*field);
    ShowChoice(_resolutions, Option::Current().ResolutionIndex);
}

void OptionLiveDisplayPanel::Save()
{
    for (const auto& [toggle, field] : Switches())
        Option::Current().*field = toggle->IsOn();
    Option::Current().ResolutionIndex = ToggleExtensions::GetOnIndex(_resolutions);
}

std::vector<OptionLiveDisplayPanel::Binding> OptionLiveDisplayPanel::Switches() const
{
    std::vector<Binding> switches{
        {_mirror, &Option::Mirror},
        {_barLine, &Option::ShowBarLine},
        {_doubleLine, &Option::ShowDoubleLine},
        {_skillWindow, &Option::ShowSkillWindow},
        {_skillLine, &Option::ShowSkillLine},
        {_skillCutin, &Option::ShowSkillCutin},
        {_comboCutin, &Option::ShowComboCutin},
        {_tapEffect, &Option::ShowTapEffect},
        {_clubEffect, &Option::ShowClubEffect},
        {_feverEffect, &Option::ShowFeverEffect},
        {_shaking, &Option::Shaking},
    };
    if (_fastSlowLock->HasLivePass())
        switches.emplace_back(_fastSlow, &Option::ShowFastSlow);
    return switches;
}
