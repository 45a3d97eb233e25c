#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"

class LiveStartInfo;

// Announces the song before its first note.
class LiveMusicInfoAnimation : public Component {
public:
    // Plays once, and then destroys its node.
    Task<> PlayAsync(std::shared_ptr<const LiveStartInfo> info, std::string passiveData);

private:
    void ShowTitle(std::string_view title);

    // The first label is for most titles. The second is for titles that consist of Latin letters only.
    Wired<Label[]> _musicNames{this, "_musicNames"};
    Wired<Label> _author{this, "_author"};
    Wired<Label> _passiveText{this, "_passiveText"};
    Wired<Node> _raidActiveObject{this, "_raidActiveObject"};
    Wired<Node> _raidInactiveObject{this, "_raidInactiveObject"};
    Wired<ClipPlayer> _animation{this, "_animation"};
    Wired<ClipPlayer> _songNameAnimation{this, "_songNameAnimation"};
};
