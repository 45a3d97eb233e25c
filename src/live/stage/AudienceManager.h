#pragma once

#include "live/stage/Audience.h"

class SoundManager;

// The crowd beside the lanes. The chart says how it moves and how strong its colours are.
class AudienceManager : public Component {
public:
    // Clock times with values: the tens are the move, and units other than 0 ask for the strong colours.
    using Cues = std::deque<std::pair<float, int>>;

    void SetData(Cues cues, Ref<SoundManager> soundManager);
    void SetRandomColorAll();
    // By the unit's image index.
    void SetColorAll(int unitId);

protected:
    void OnStart() override;
    void Update() override;

private:
    void TakeCue(int value);
    void Paint(Audience& figure, int entry) const;
    const std::vector<Color>& MainColors() const { return _isStrong ? *_strongColors : *_weakColors; }

    // One entry for each unit. The first, of the residents, is never drawn by lot.
    Setting<std::vector<Color>> _weakColors{this, "_weakColors"};
    Setting<std::vector<Color>> _strongColors{this, "_strongColors"};
    Setting<std::vector<Color>> _subColors{this, "_subColors"};
    Wired<Audience[]> _objects{this, "_objects"};
    // By move: whether it keeps in step with the bars.
    Setting<std::vector<int>> _isSynchro{this, "_isSynchro"};

    Ref<SoundManager> _soundManager;
    Cues _dataQueue;
    bool _isStrong = false;
    int _currentAnimationType = 3;
};
