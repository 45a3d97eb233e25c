#include "live/start/VoltageMultiplierSelectView.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Numbers.h"
#include "engine/text/Label.h"
#include "framework/ui/OnPress.h"
#include "live/start/VoltageMultiplierSaveData.h"
#include "shared/Player.h"
#include "shared/consts/Consts.h"
#include "ui/gauges/ScaleSlider.h"

REGISTER_COMPONENT(VoltageMultiplierSelectView);

void VoltageMultiplierSelectView::Initialize(VoltageMultiplierForm form)
{
    _isBattle = form == VoltageMultiplierForm::Battle;
    _normalTitle->SetActive(!_isBattle);
    _battleTitle->SetActive(_isBattle);

    const bool isDJSimulator = form == VoltageMultiplierForm::DJSimulator;
    const int free = _isBattle ? 1 : 0;
    const int saved = VoltageMultiplierSaveData::Load().GetMultiplier(isDJSimulator);
    _voltageSlider->Initialize(Shared::Consts::LiveConsts::MaxMultiplierVoltageCount - free, 0);
    _voltageSlider->GetSlider()->SetSilently(static_cast<float>(std::max(0, saved - free)));
    _voltageSlider->GetSlider()->OnChanged.Add(this, [this, isDJSimulator, free] {
        SoundPlayer::SE().Play(OutgameSE::Select);
        VoltageMultiplierSaveData::Load().SaveMultiplier(isDJSimulator, RequestedCount() + free);
        OnChanged.Invoke();
    });
    OnPress(this, _voltageRecoveryButton, [this] { OnRecovery.Invoke(); });
}

int VoltageMultiplierSelectView::RequestedCount() const
{
    return Truncate(_voltageSlider->GetSlider()->Value());
}

void VoltageMultiplierSelectView::UpdateView()
{
    const int requested = RequestedCount();
    const int stamina = Player::Data->Voltage.GetCurrentValue();
    const int spent = std::min(requested, stamina);
    const bool hasEnough = stamina >= requested;
    // If no stamina is left, show how much the rewards would be multiplied after a recovery.
    const int multiple = _isBattle ? spent + 1 : stamina == 0 ? requested : spent;

    _multiplierCountText->SetText(fmt::format("{}{}", _isBattle ? "+" : "", spent));
    _multiplierCountText->SetColor(hasEnough ? *_normalColor : *_shortageColor);
    _multiplierEffectText->SetActive(_isBattle || requested > 0);
    _multiplierEffectMultiplierText->SetNumber(multiple);
    _multiplierNormalText->SetActive(hasEnough && multiple > 1);
    _noMultiplierNormalObject->SetActive(hasEnough && multiple == 1);
    _multiplierWarningText->SetActive(!hasEnough);
    _multiplierRehearsalText->SetActive(!_isBattle && requested == 0);
}
