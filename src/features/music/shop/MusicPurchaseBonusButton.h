#pragma once

#include "engine/widgets/Button.h"

struct MusicMaster;

// Shows what comes with a song when it is bought. Absent for a song with which nothing does.
class MusicPurchaseBonusButton : public Component {
public:
    void SetData(const MusicMaster* music);

protected:
    void OnWake() override;

private:
    Wired<Button> _button{this, "_button"};
    const MusicMaster* _master = nullptr;
};
