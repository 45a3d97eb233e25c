#pragma once

#include "engine/scene/Component.h"

class CutinManagerSwitcher;
class LiveModel;
class LiveStartInfo;

// Turns the stage into the closing scene: the desk goes, the dancers take their bow, and a banner tells how it went.
class LiveFinishAnimation : public Component {
public:
    // In the order of their sounds.
    enum class Type { Clear, ClearRaid, MissionSuccess, Dead, DeadRaid, MissionFailed };

    void RegisterHideObject(Ref<Node> object) { _hideObjects.push_back(object); }
    Task<> PlayAsync(std::shared_ptr<LiveStartInfo> startInfo, std::shared_ptr<const LiveModel> model, Type type);

private:
    Wired<CutinManagerSwitcher> _cutinManager{this, "_cutinManager"};
    Wired<Rect> _camera{this, "_camera"};
    Wired<Node[]> _hideObjects{this, "_hideObjects"};
    Wired<Node> _container{this, "_container"};
    // Before the banner, which is also the dancers' time to line up, and after it.
    Setting<std::vector<int>> _waitMilliseconds{this, "_waitMilliseconds"};
    // By score rank: how much louder than usual the crowd cheers.
    Setting<std::vector<int>> _seOffsets{this, "_seOffsets"};
};
