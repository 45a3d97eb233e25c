#include "features/options/live/OptionInGamePanel.h"

#include "features/options/LatencyAdjustPopup.h"
#include "features/options/items/LatencySteps.h"
#include "features/options/items/OptionSpinnerItem.h"
#include "framework/appbase/Option.h"
#include "framework/popup/OpenPopup.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(OptionInGamePanel, OptionPanelBase);

Task<> OptionInGamePanel::InitializeAsync()
{
    const Option defaults;
    for (const auto& [item, field] : PlainItems())
        item->Initialize(defaults.*field);
    _laneLift->Initialize(static_cast<float>(defaults.LaneLift));
    _latency->Initialize(LatencySteps::Of(defaults.Latency));
    _tapTiming->Initialize(LatencySteps::Of(defaults.TapTiming));

    SetInfoButton(_laneViewRateInfoButton, CommonTextType::OptionLaneViewRateDescription);
    SetInfoButton(_preBackColorInfoButton, CommonTextType::OptionPreBackColorDescription);
    SetInfoButton(_autoColorInfoButton, CommonTextType::OptionAutoColorDescription);
    SetInfoButton(_latencyInfoButton, CommonTextType::OptionLatencyDescription);
    SetInfoButton(_tapTimingInfoButton, CommonTextType::OptionTapTimingDescription);
    SetInfoButton(_evaluationTypeInfoButton, CommonTextType::OptionEvaluationModeDescription);
    OnPress(this, _autoAdjustButton, [this] { return AdjustLatencyAsync(); });

    UpdateData();
    ToggleExtensions::OnSelectChanged(_evaluationTypeToggles);
    return {};
}

void OptionInGamePanel::UpdateData()
{
    const Option& option = Option::Current();
    for (const auto& [item, field] : PlainItems())
        item->SetValue(option.*field);
    _laneLift->SetValue(static_cast<float>(option.LaneLift));
    _latency->SetValue(LatencySteps::Of(option.Latency));
    _tapTiming->SetValue(LatencySteps::Of(option.TapTiming));
    ShowChoice(_evaluationTypeToggles, std::to_underlying(option.EvaluationType));
}

void OptionInGamePanel::Save()
{
    Option& option = Option::Current();
    for (const auto& [item, field] : PlainItems())
        option.*field = item->Value();
    option.LaneLift = _laneLift->IntValue();
    option.Latency = LatencySteps::ToMilliseconds(_latency->Value());
    option.TapTiming = LatencySteps::ToMilliseconds(_tapTiming->Value());
    option.EvaluationType = EvaluationType(ToggleExtensions::GetOnIndex(_evaluationTypeToggles));
}

std::vector<OptionInGamePanel::Binding> OptionInGamePanel::PlainItems() const
{
    return {
        {_laneViewRate, &Option::LaneViewRate},
        {_laneSize, &Option::LaneSize},
        {_laneAlpha, &Option::LaneAlpha},
        {_laneLineAlpha, &Option::LaneLineAlpha},
        {_noteSpeed, &Option::NoteSpeed},
        {_noteSize, &Option::NoteSize},
        {_longLineAlpha, &Option::LongLineAlpha},
        {_preBackColor, &Option::PreBackColor},
        {_autoColor, &Option::AutoColor},
        {_evaluationRange, &Option::EvaluationRange},
        {_evaluationHeight, &Option::EvaluationHeight},
    };
}

Task<> OptionInGamePanel::AdjustLatencyAsync()
{
    if (const auto latency = co_await OpenPopupAsync<LatencyAdjustPopup>(_latency->Value()))
        _latency->SetValue(*latency);
}
