#pragma once

#include "engine/widgets/Button.h"

struct MusicMaster;

// Shows what the player gets in addition when buying a song. Hidden for songs that bring nothing else.
class MusicPurchaseBonusButton : public Component {
public:
    void SetData(const MusicMaster* music);

protected:
    void OnWake() override;

private:
    Wired<Button> _button{this, "_button"};
    const MusicMaster* _master = nullptr;
};
