#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/widgets/Button.h"
#include "framework/adv/character/Live2DCharacterManager.h"
#include "live/cutins/LiveNormalCutinManagerBase.h"

// Lets up to three of the deck appear and speak, whenever the player presses the button for it.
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
    // What is seen of it, which stands in one of the two containers: behind the desk or before it.
    Wired<ClipPlayer> _view{this, "_view"};
    Wired<Node> _backContainer{this, "_backContainer"};
    Wired<Node> _frontContainer{this, "_frontContainer"};
    // For each frame, what appears with it, and where in that the figure stands.
    Wired<Node[]> _animations{this, "_animations"};
    Wired<Node[]> _charaContainers{this, "_charaContainers"};

    // By place in the deck; null where there is no model.
    std::vector<Ref<Live2DCharacterController>> _characters;
    // Counts the calls. What a former one still had to do is dropped.
    int _run = 0;
};
