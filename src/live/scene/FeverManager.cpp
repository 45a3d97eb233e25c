#include "live/scene/FeverManager.h"

#include "core/Numbers.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "framework/appbase/Option.h"
#include "live/cutins/LiveNormalCutinManager.h"
#include "live/scene/FeverViews.h"
#include "live/sound/SoundManager.h"

REGISTER_COMPONENT(FeverManager);

void FeverManager::SetHolder(Ref<MultiConnectionHolderModule> holder)
{
    _holder = holder;
    const auto sprites = _cutinManager->Sprites();
    for (int index = 0; index < _characterCutins.Count(); ++index)
        _characterCutins[index]->SetSprite(At(sprites, index));

    holder->Receiver().OnReceiveFeverAvailable.Subscribe(
        this, [this](std::int64_t userId) { ShowMember(_holder->GetUserIndex(userId)); });
    holder->Receiver().OnAllUserFeverAvailable.First().Subscribe(this, [this] { OnRoomReady(); });
    _status.Set(FeverStatus::None);
}

// Shows the cut-in of the room member with this index, whose gauge is full. Does nothing when there is no such cut-in,
// or when the index is -1, which stands for an unknown member.
void FeverManager::ShowMember(int index)
{
    const Ref<FeverCharacterCutin> cutin = At(_characterCutins, index);
    if (!cutin || Status() == FeverStatus::Disabled || !Option::Current().ShowFeverEffect)
        return;
    cutin->Show();
    if (index < _cutinManager->CharacterCount())
        _cutinManager->PlayGeneralVoice(LiveGeneralCueId::FeverAvailable, _cutinManager->GetCharacterId(index));
}

void FeverManager::OnRoomReady()
{
    // All members have filled their gauges now. A player with fever support did not have to wait for the others, so
    // this player's fever may already be running or be over. In these cases, it must not start again.
    if (Status() != FeverStatus::Active && _soundManager->Time < _plan.EndTime)
        _status.Set(FeverStatus::Ready);
}

bool FeverManager::WillDisplayAnimation(float seconds) const
{
    const float untilGauge = _plan.PrepareTime - _soundManager->Time;
    return Status() == FeverStatus::Prepare || Status() == FeverStatus::Active
           || (Status() == FeverStatus::None && 0 < untilGauge && untilGauge < seconds);
}

float FeverManager::TimeLeft() const
{
    return InverseLerp(_plan.EndTime, _plan.BeginTime, _soundManager->Time);
}

void FeverManager::OnEvaluated(Note&, Shared::Logic::Evaluation evaluation)
{
    if (Status() != FeverStatus::Prepare || evaluation > Shared::Logic::Evaluation::Perfect)
        return;
    if (++_currentCount > _plan.NeedCount)
        return;
    _gauge->SetProgress(static_cast<float>(_currentCount) / static_cast<float>(_plan.NeedCount));
    if (_currentCount < _plan.NeedCount)
        return;

    _gauge->Finish();
    if (Option::Current().ShowFeverEffect)
        _fullCharge->Show();
    _holder->Client()->SendFeverAvailableAsync().RunInBackground();
    if (_plan.HasFeverSupport)
        _status.Set(FeverStatus::Ready);
}

void FeverManager::Update()
{
    using enum FeverStatus;
    const float now = _soundManager->Time;
    if (Status() == None && now > _plan.PrepareTime) {
        _status.Set(Prepare);
        _gauge->Show();
    }
    if (Status() == Prepare && now > _plan.FinishPrepareTime)
        Fail();
    if (Status() == Ready && now > _plan.BeginTime)
        Begin();
    if (Status() == Active)
        _fullCharge->SetTimeLeft(TimeLeft());
    if (Status() == Active && now > _plan.EndTime) {
        _status.Set(Disabled);
        _fullCharge->Finish();
        // Hides the cut-ins that are still shown. They belong to members whose full gauges were only reported after the
        // fever had begun.
        std::ranges::for_each(_characterCutins, &FeverCharacterCutin::Finish);
    }
}

void FeverManager::Fail()
{
    _status.Set(FeverStatus::Disabled);
    _gauge->Fail();
    std::ranges::for_each(_characterCutins, &FeverCharacterCutin::Fail);
    _fullCharge->Fail();
}

void FeverManager::Begin()
{
    _status.Set(FeverStatus::Active);
    _gauge->Finish();
    std::ranges::for_each(_characterCutins, &FeverCharacterCutin::Finish);
    _fullCharge->Begin(_plan.Multiplier);
    if (!Option::Current().ShowFeverEffect)
        return;
    // Plays a voice for each member. The player's own card is the first, and its voice is the loudest.
    for (int index = 0; index < std::min(_characterCutins.Count(), _cutinManager->CharacterCount()); ++index)
        _cutinManager->PlayGeneralVoice(LiveGeneralCueId::FeverStart, _cutinManager->GetCharacterId(index),
                                        index == 0 ? 1 : 0.5f);
}
