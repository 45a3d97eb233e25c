#pragma once

#include "live/cutins/LiveNormalCutinManagerBase.h"
#include "live/cutins/NormalCutinView.h"
#include "live/rules/IEvaluated.h"

class FeverManager;
class LiveMainPresenter;
class SkillManager;
class SoundManager;

// The cut-ins of a live: for a skill, and for every so many of the combo. They stand behind the lanes.
class LiveNormalCutinManager : public LiveNormalCutinManagerBase, public IEvaluated {
public:
    // A cut-in keeps this far away from a coming skill or fever gauge.
    static constexpr float ReservedSeconds = 6;

    Task<> InitializeAsync(Cards cards) override;
    void Play(int cardId) override;
    void OnEvaluated(Note& note, Shared::Logic::Evaluation evaluation) override;

    // The cards' figures, in the order of the deck; null where one is missing.
    std::vector<std::shared_ptr<Picture>> Sprites() const { return _view->Sprites(); }

protected:
    void PlayAnimation(int frame) override;
    void PlayHideAnimation() override;

private:
    Wired<LiveMainPresenter> _presenter{this, "_presenter"};
    Wired<SkillManager> _skillManager{this, "_skillManager"};
    Wired<FeverManager> _feverManager{this, "_feverManager"};
    Wired<SoundManager> _soundManager{this, "_soundManager"};
    Wired<NormalCutinView> _view{this, "_view"};
};
