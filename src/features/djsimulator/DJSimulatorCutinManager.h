#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/widgets/Button.h"
#include "framework/adv/character/Live2DCharacterManager.h"
#include "live/cutins/LiveNormalCutinManagerBase.h"

// Plays a cut-in whenever the player presses the button for it: two or three members of the deck appear one after the
// other, and speak.
class DJSimulatorCutinManager : public LiveNormalCutinManagerBase {
public:
    Task<> InitializeAsync(Cards cards) override;

protected:
    void PlayAnimation(int frame) override { SpeakAsync(frame, _run).Forget(); }
    void PlayHideAnimation() override { LeaveAsync(_run).Forget(); }

private:
    Task<> CreateCharactersAsync(Cards cards);
    void Call(int cardId);
    Task<> SpeakAsync(int frame, int run);
    Task<> LeaveAsync(int run);

    Wired<Button> _playButton{this, "_playButton"};
    Wired<Live2DCharacterManager> _characterManager{this, "_characterManager"};
    // The visible part of the cut-in. It is placed in one of the two containers, behind the desk or in front of it, as
    // the player has set it in the options.
    Wired<ClipPlayer> _view{this, "_view"};
    Wired<Node> _backContainer{this, "_backContainer"};
    Wired<Node> _frontContainer{this, "_frontContainer"};
    // Each place where a member can appear has two nodes: one that is shown when the member appears, and inside it one
    // that holds the figure.
    Wired<Node[]> _animations{this, "_animations"};
    Wired<Node[]> _charaContainers{this, "_charaContainers"};

    // Indexed by place in the deck. Null when the character's model could not be loaded.
    std::vector<Ref<Live2DCharacterController>> _characters;
    // Increases with each cut-in. The steps of a cut-in remember the value, and are skipped once another cut-in has
    // begun.
    int _run = 0;
};
