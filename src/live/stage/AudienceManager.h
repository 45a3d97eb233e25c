#pragma once

#include "live/stage/Audience.h"

class SoundManager;

// The crowd beside the lanes. The chart determines how the crowd moves, and whether its colours are strong or weak.
class AudienceManager : public Component {
public:
    // Each cue has a time, in seconds on the live's clock, and a number. When the last digit of the number is 0, the
    // colours are weak. The digits before it are the index of the movement.
    using Cues = std::deque<std::pair<float, int>>;

    void SetData(Cues cues, Ref<SoundManager> soundManager);
    void SetRandomColorAll();
    // Gives the whole crowd the colour of one band. `unitId` is the band's UnitMaster::ImageIndex().
    void SetColorAll(int unitId);

protected:
    void OnStart() override;
    void Update() override;

private:
    void TakeCue(int value);
    void Paint(Audience& figure, int entry) const;
    const std::vector<Color>& MainColors() const { return _isStrong ? *_strongColors : *_weakColors; }

    // The colours of the bands, indexed by UnitMaster::ImageIndex(). The first colour in each list is for all bands
    // whose CanTraining is false, and is never chosen at random.
    Setting<std::vector<Color>> _weakColors{this, "_weakColors"};
    Setting<std::vector<Color>> _strongColors{this, "_strongColors"};
    Setting<std::vector<Color>> _subColors{this, "_subColors"};
    Wired<Audience[]> _objects{this, "_objects"};
    // For each movement, whether it keeps in step with the bars of the music.
    Setting<std::vector<int>> _isSynchro{this, "_isSynchro"};

    Ref<SoundManager> _soundManager;
    Cues _dataQueue;
    bool _isStrong = false;
    int _currentAnimationType = 3;
};
