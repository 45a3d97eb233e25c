#pragma once

#include "engine/widgets/Button.h"
#include "live/display/NotesDesignPreview.h"

class TapEffectManagerBase;

// Shows a row of sample notes, and the effect that is seen when each of them is hit.
class OptionLiveSkinPreview : public NotesDesignPreview {
public:
    Task<> UpdateEffectAsync(int tapEffectType, bool isPlayEffect);
    void PlayEffect();

protected:
    void OnWake() override;
    void OnInactive() override;

private:
    Wired<TapEffectManagerBase> _effectManager{this, "_effectManager"};
    Wired<Button> _playEffectButton{this, "_playEffectButton"};
};
