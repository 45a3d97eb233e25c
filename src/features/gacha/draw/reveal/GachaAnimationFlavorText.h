#pragma once

#include "features/gacha/draw/steps/GachaAnimationSteps.h"
#include "ui/text/kinetic/KineticTypoAnimationBase.h"

// The message of a drawn card. It appears character by character.
class GachaAnimationFlavorText : public Component, public IGachaFlavorView {
public:
    static constexpr float TotalSeconds = 3;

    void SetFlavorText(std::string text) override { _flavor->SetText(text); }
    Task<> PlayAsync(CancelToken token);

protected:
    void OnInactive() override { _flavor->SetActive(false); }

private:
    Wired<Label> _flavor{this, "_flavor"};
    Wired<KineticTypo::KineticTypoAnimationBase> _textAnimation{this, "_textAnimation"};
};
