#include "app/header/StatusHeaderModule.h"

#include "app/header/VoltageGauge.h"
#include "assets/sound/SoundExtensions.h"
#include "core/Format.h"
#include "engine/canvas/Rect.h"
#include "engine/motion/Sequence.h"
#include "engine/scene/Scenes.h"
#include "features/voltage/VoltageRecovery.h"
#include "framework/scene/SceneManager.h"
#include "master/cards/CardMaster.h"
#include "master/characters/ExpMasters.h"
#include "net/filters/RevisionFollowUp.h"
#include "shared/Player.h"
#include "shared/services/HomeRecords.h"
#include "ui/NumberExtensions.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/gauges/Gauge.h"

using Shared::Objects::Voltage;
using Shared::Services::HomeNotificationType;

REGISTER_COMPONENT(StatusHeaderModule, StatusHeaderModuleBase);

namespace {

constexpr float ExpSeconds = 1;
constexpr float GainFadeSeconds = 0.1f;
constexpr float GainStartY = -72;
constexpr float GainEndY = -120;

// Returns the hours and minutes until stamina is full. Rounds up, so that the text is 0:00 only when stamina is full.
std::string CountdownText(TimeSpan untilFull)
{
    const int minutes = static_cast<int>(std::ceil(untilFull.TotalMinutes()));
    return Format("{0}:{1:00}", minutes / 60, minutes % 60);
}

} // namespace

Task<VoltageRecoveryChoices> StatusHeaderModule::ShowVoltageRecoveryPopupAsync(bool showRehearsalButton,
                                                                               bool isMultiLiveNow)
{
    const auto [choice, hasRecovered] = co_await RunVoltageRecoveryAsync(showRehearsalButton, isMultiLiveNow);
    if (const auto header = FindFirst<StatusHeaderModule>(); header && hasRecovered) {
        header->_onRecoverVoltageByDiamond.Emit();
        if (header && choice == VoltageRecoveryChoices::UseDiamond)
            header->ResetNotification();
    }
    co_return choice;
}

Task<> StatusHeaderModule::InitializeAsync()
{
    if (Player::Data) {
        _currentUserLevel = Player::Data->Profile->Level;
        SetGauge({_currentUserLevel, _currentUserLevel, UserExpMaster::LevelToExp}, 0);
        UpdateExpGaugeAsync().Forget();
    }
    UpdateCoinText();
    SoundExtensions::AddSE(_voltagePurchaseButton->OnClick).Add(this, [] {
        ShowVoltageRecoveryPopupAsync(false, false).Forget();
    });
    UpdateVoltageFreeBadge();
    SceneManager::OnLeaving.Add(this, [this] {
        if (const auto onNameplate = std::exchange(_comesWithNameplate, std::nullopt))
            PlaceRank(*onNameplate);
    });
    return StatusHeaderModuleBase::InitializeAsync();
}

Task<> StatusHeaderModule::OnChangeSceneAsync()
{
    if (IsInitialized())
        _comesWithNameplate = false;
    _voltagePurchaseButton.ResetForNextScreen();
    return StatusHeaderModuleBase::OnChangeSceneAsync();
}

void StatusHeaderModule::OnChangeSceneFailed()
{
    _comesWithNameplate.reset();
    _voltagePurchaseButton.Restore();
    StatusHeaderModuleBase::OnChangeSceneFailed();
}

void StatusHeaderModule::UpdateInterval()
{
    if (!Player::Data)
        return;
    FollowTurns();
    UpdateDiamondText();

    const Voltage& voltage = Player::Data->Voltage;
    const int current = voltage.GetCurrentValue();
    _voltageText->SetNumber(current);
    _voltageMaxText->SetNumber(Voltage::MaxCount);
    _voltageTimeText->SetText(CountdownText(voltage.GetMaxRecoveryTime()));
    _VoltageGauge->SetValue(current);

    UpdateCoinText();
}

void StatusHeaderModule::UpdateCoinText()
{
    if (Player::Data)
        _coinText->SetAmount(Player::GetCoinNum());
}

Task<ExpDiffModel> StatusHeaderModule::UpdateExpGaugeAsync(CancelToken token)
{
    const auto after = Player::Data->Profile->Level;
    const ExpDiffModel diff(std::exchange(_currentUserLevel, after), after, UserExpMaster::LevelToExp);
    _rankText->SetNumber(after.Value);

    Sequence sequence;
    sequence.Append(Animated::From(0.0f, [this, diff](float t) { SetGauge(diff, t); }), 1, ExpSeconds);
    if (diff.GetExp() > 0) {
        _expDiffText->SetText(Format("+{0}", diff.GetExp()));
        _expDiffTextRect->SetY(GainStartY);
        sequence.Join(Animated::Y(_expDiffTextRect), GainEndY, ExpSeconds)
            .Join(Animated::ColorOf(_expDiffText), Color{1, 1, 1, 1}, GainFadeSeconds)
            .Insert(ExpSeconds - GainFadeSeconds, Animated::ColorOf(_expDiffText), Color{1, 1, 1, 0}, GainFadeSeconds);
    }
    co_await sequence.Play(this, {.token = token, .onCancel = OnCancel::Complete});
    co_return diff;
}

void StatusHeaderModule::SetGauge(const ExpDiffModel& model, float t)
{
    if (model.Before.IsMaxLevel || (t == 1 && model.After.IsMaxLevel)) {
        _expText->SetText("--");
        _expGauge->SetFillAmount(1);
        return;
    }
    const float level = model.Lerp([](const ExpGaugeModel& gauge) { return gauge.LevelAndProgress(); }, t);
    const float progress = level - std::floor(level);
    _expText->SetText(Format("{0}%", NumberExtensions::WholePercent(progress)));
    _expGauge->SetFillAmount(progress);
}

void StatusHeaderModule::DisableButtons()
{
    _voltagePurchaseButton->SetInteractable(false);
    _diamondPurchaseButton->SetInteractable(false);
}

void StatusHeaderModule::ShowNameplate()
{
    _nameText->SetText(Player::Data->Profile->Nickname);
    const CharacterMaster* character = Player::GetProfileDisplayCard()->Master()->Character();
    ShowTexture(character->LoadCharacterIconImageAsync(), _portrait, LoadingLook::Transparent);
    if (_comesWithNameplate)
        _comesWithNameplate = true;
    else
        PlaceRank(true);
}

void StatusHeaderModule::PlaceRank(bool onNameplate)
{
    _nameplateSlot->SetActive(onNameplate);
    _rankSlot->SetActive(!onNameplate);
    _rankPanel->SetParent(onNameplate ? _nameplateSlot : _rankSlot);
    for (const Ref<Node>& part : _nameplateParts)
        part->SetActive(onNameplate);
}

void StatusHeaderModule::SetNotifications(HomeNotifications notifications)
{
    *_notifications = std::move(notifications);
    UpdateVoltageFreeBadge();
}

void StatusHeaderModule::ResetNotification()
{
    if (*_notifications)
        (**_notifications)[HomeNotificationType::FreeVoltage] = 0;
    UpdateVoltageFreeBadge();
}

void StatusHeaderModule::UpdateVoltageFreeBadge()
{
    _voltageFreeBadge->SetActive(CountOf(*_notifications, HomeNotificationType::FreeVoltage) > 0);
}
