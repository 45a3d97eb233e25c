#include "live/start/PreLiveModule.h"

#include "app/header/StatusHeaderModule.h"
#include "assets/sound/SoundPlayer.h"
#include "features/events/stock/EventStockSelectButton.h"
#include "features/options/AssistOption.h"
#include "features/options/AssistOptionPopup.h"
#include "features/options/OptionPopup.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "live/start/VoltageMultiplierSelectButtonView.h"
#include "master/events/EventMaster.h"
#include "master/items/StockMaster.h"
#include "master/live/OptionPresetMaster.h"
#include "shared/Player.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(PreLiveModule, FadeModuleBase);

void PreLiveModule::Initialize(PreLiveSettings settings)
{
    using enum VoltageMultiplierForm;
    _settings = settings;
    if (!IsStockUse())
        _voltageMultiplierSelect->Initialize(settings.IsLesson ? Lesson : settings.IsBattle ? Battle : Normal);
    else
        _voltageMultiplierSelect->InitializeStockUse();
    if (const EventMaster* event = settings.StockUseMaster)
        _eventStockSelect->Initialize(StockMaster::Get(event->StockId), event->StockAmountPerUse);

    OnPress(this, _optionButton, [] { return OpenPopupAsync<OptionPopup>(); });
    OnPress(this, _assistOptionButton, [] { return OpenPopupAsync<AssistOptionPopup>(); });
    _optionButton->SetInteractable(true);
    _assistOptionButton->SetInteractable(!settings.ForceAssistOff);
}

void PreLiveModule::InitializeAsDJSimulator()
{
    _settings.emplace();
    _voltageMultiplierSelect->Initialize(VoltageMultiplierForm::DJSimulator);
    _optionButton->SetActive(false);
    _assistOptionButton->SetActive(false);
}

void PreLiveModule::Disable()
{
    for (const Ref<Button> button :
         std::initializer_list<Ref<Button>>{_startButton, _optionButton, _assistOptionButton})
        button->SetInteractable(false);
    _voltageMultiplierSelect->Disable();
}

int PreLiveModule::VoltageUseCount() const
{
    return _isRehearsal ? 0 : _voltageMultiplierSelect->UseCount();
}

int PreLiveModule::BoostUseCount() const
{
    return _eventStockSelect->UseAmount();
}

Event<>& PreLiveModule::OnRecovery()
{
    return _voltageMultiplierSelect->OnRecovery();
}

void PreLiveModule::UpdateRecovery()
{
    if (!IsStockUse())
        _voltageMultiplierSelect->UpdateView();
}

Task<bool> PreLiveModule::ConfirmStartAsync(bool isMultiLiveNow)
{
    _isRehearsal = false;
    UpdateRecovery();
    // In a battle, joining has already cost stamina. So a start that spends no more stamina is an ordinary play, and
    // not a rehearsal.
    const bool isRehearsal = VoltageUseCount() == 0 && BoostUseCount() == 0 && !_settings->IsBattle;
    const bool lacksStamina = VoltageUseCount() > 0 && Player::Data->Voltage.GetCurrentValue() == 0;
    if (!isRehearsal && !lacksStamina)
        co_return true;

    if (!isMultiLiveNow)
        SoundPlayer::SE().Play(OutgameSE::OK);
    if (lacksStamina) {
        const auto choice =
            co_await StatusHeaderModule::ShowVoltageRecoveryPopupAsync(/*showRehearsalButton*/ true, isMultiLiveNow);
        UpdateRecovery();
        if (choice != VoltageRecoveryChoices::Rehearsal)
            co_return false;
    }
    _isRehearsal = co_await Popup::ConfirmRehearsalAsync();
    co_return _isRehearsal;
}

// Keeps the icon in step with the assist switches, which can be changed in several places.
void PreLiveModule::Update()
{
    if (!_settings)
        return;
    const int code = _settings->ForceAssistOff ? 0 : AssistOption::Current().StatusCode();
    if (std::exchange(_shownAssistCode, code) != code)
        RenderAssistButton(code);
}

void PreLiveModule::RenderAssistButton(int statusCode)
{
    const auto* preset = AssistOptionPresetMaster::FirstOrDefault(
        [statusCode](const AssistOptionPresetMaster* row) { return row->StatusCode == statusCode; });
    if (preset)
        return ShowTexture(preset->GetTextureAsync(), _assistImage);
    TextureExtensions::StopLoading(_assistImage);
    _assistImage->SetPicture(_assistCustomSprite);
}
