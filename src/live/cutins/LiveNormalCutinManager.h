#pragma once

#include "live/cutins/LiveNormalCutinManagerBase.h"
#include "live/cutins/NormalCutinView.h"
#include "live/rules/IEvaluated.h"

class FeverManager;
class LiveMainPresenter;
class SkillManager;
class SoundManager;

// The normal cut-ins of a live. They appear behind the lanes when a skill fires, and whenever the combo has grown by a
// certain number of notes.
class LiveNormalCutinManager : public LiveNormalCutinManagerBase, public IEvaluated {
public:
    // A cut-in does not begin when an animation of the fever is due within this time. A cut-in for the combo also does
    // not begin when a skill is due within this time.
    static constexpr float ReservedSeconds = 6;

    Task<> InitializeAsync(Cards cards) override;
    void Play(int cardId) override;
    void OnEvaluated(Note& note, Shared::Logic::Evaluation evaluation) override;

    // The pictures of the deck's cards, in the order of the deck. Null where a picture is missing.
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
