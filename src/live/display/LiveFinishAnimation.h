#pragma once

#include "engine/scene/Component.h"

class CutinManagerSwitcher;
class LiveModel;
class LiveStartInfo;

// Plays the end of a live: the lanes and the scores disappear, the dancers line up and pose, and a banner shows the
// outcome.
class LiveFinishAnimation : public Component {
public:
    // The sound of each type is OutgameSE::Clear plus the value of the type, so the order must not change.
    enum class Type { Clear, ClearRaid, MissionSuccess, Dead, DeadRaid, MissionFailed };

    void RegisterHideObject(Ref<Node> object) { _hideObjects.push_back(object); }
    Task<> PlayAsync(std::shared_ptr<LiveStartInfo> startInfo, std::shared_ptr<const LiveModel> model, Type type);

private:
    Wired<CutinManagerSwitcher> _cutinManager{this, "_cutinManager"};
    Wired<Rect> _camera{this, "_camera"};
    Wired<Node[]> _hideObjects{this, "_hideObjects"};
    Wired<Node> _container{this, "_container"};
    // Two pauses: one before the banner appears, in which the dancers line up, and one after it has appeared.
    Setting<std::vector<int>> _waitMilliseconds{this, "_waitMilliseconds"};
    // Indexed by score rank. Each number is added to OutgameSE::Crowd2 to get the cheer of the crowd. A higher number
    // gives a louder cheer.
    Setting<std::vector<int>> _seOffsets{this, "_seOffsets"};
};
