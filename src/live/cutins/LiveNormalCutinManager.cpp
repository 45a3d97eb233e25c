#include "live/cutins/LiveNormalCutinManager.h"

#include "assets/sound/SoundPlayer.h"
#include "framework/appbase/Option.h"
#include "live/notes/Note.h"
#include "live/rules/LiveModel.h"
#include "live/scene/FeverManager.h"
#include "live/scene/LiveMainPresenter.h"
#include "live/scene/SkillManager.h"
#include "live/sound/SoundManager.h"

REGISTER_COMPONENT(LiveNormalCutinManager, LiveNormalCutinManagerBase, IEvaluated);

Task<> LiveNormalCutinManager::InitializeAsync(Cards cards)
{
    return WhenAll(std::vector{LiveNormalCutinManagerBase::InitializeAsync(cards), _view->LoadAsync(cards)});
}

void LiveNormalCutinManager::Play(int cardId)
{
    constexpr float QuietEndSeconds = 10;
    if (!_presenter->IsMovieMode() && !_feverManager->WillDisplayAnimation(ReservedSeconds) && !IsBusy()
        && _soundManager->RemainingTime() >= QuietEndSeconds)
        LiveNormalCutinManagerBase::Play(cardId);
}

void LiveNormalCutinManager::OnEvaluated(Note& note, Evaluation)
{
    if (note.IsAssisted() || !Option::Current().ShowComboCutin || _presenter->IsLesson())
        return;
    const LiveModel& model = *_presenter->Model();
    if (model.Combo() > 0 && model.Combo() % model.EffectTriggerComboCount() == 0
        && !_skillManager->WillInvoke(ReservedSeconds))
        Play(NoCard);
}

void LiveNormalCutinManager::PlayAnimation(int frame)
{
    if (frame == 0)
        SoundPlayer::SE().Play(OutgameSE::CutinIn);
    PlayVoice(frame);
    _view->Show(frame, PositionIn(frame));
}

void LiveNormalCutinManager::PlayHideAnimation()
{
    _view->Hide();
    SoundPlayer::SE().Play(OutgameSE::CutinOut);
}
