#pragma once

#include "features/gacha/draw/steps/GachaAnimationSteps.h"
#include "ui/text/kinetic/KineticTypoAnimationBase.h"

// One of several copies of the same text. They lie on top of each other, and each appears with its own delay.
class GachaAnimationAnniversaryFlavorCopy : public Component {
public:
    void SetText(std::string_view text);
    Task<> PlayAsync(float charDuration, CancelToken token);
    void Hide() { _flavor->SetActive(false); }

private:
    Wired<Label> _flavor{this, "_flavor"};
    Wired<KineticTypo::KineticTypoAnimationBase> _textAnimation{this, "_textAnimation"};
    Setting<float> _delay{this, "_delay"};
};

// The message of one of the rarest cards. It appears character by character.
class GachaAnimationAnniversaryFlavorText : public Component, public IGachaFlavorView, public IGachaCommonAnimation {
public:
    static constexpr float TotalSeconds = 3;

    void SetFlavorText(std::string text) override;
    Task<> PlayAsync(CancelToken token) override;

protected:
    void OnInactive() override;

private:
    Wired<GachaAnimationAnniversaryFlavorCopy[]> _flavors{this, "_flavors"};
    Setting<float> _charDuration{this, "_charDuration", 0.5f}; // how many seconds each letter takes to appear
};
