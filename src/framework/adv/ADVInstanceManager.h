#pragma once

#include "framework/adv/ADVStarter.h"

namespace Orvel::ADV {

// Plays stories, one at a time.
class ADVInstanceManager : public std::enable_shared_from_this<ADVInstanceManager> {
public:
    struct PlayOptions {
        Ref<Node> Parent = {};
        ADVFinishAction OnFinish = {};
        // The scenes to play after the script's scene "Initialize", in this order. When not set, this is only the start
        // scene named in ADVConfig.
        std::optional<std::vector<std::string>> Scenes = {};
        bool WithoutVoice = false;
        // When not set, the voices are taken from the cue sheet that has the same name as the script.
        std::optional<std::string> VoiceCueSheetName = {};
    };

    static ADVInstanceManager& Instance();

    Ref<ADVStarter> Current() const { return _advInstance; }

    // Creates the stage for a story. Returns null when another story is still running.
    Task<Ref<ADVStarter>> CreateInstanceAsync(Ref<Node> parent);

    // Plays a story. When the task ends, the stage and the play's copy of the settings are gone, and the next story can
    // start. The task succeeds when the story was played to its end or closed, fails with the story's error, and is
    // cancelled when the stage was destroyed from outside.
    Task<> PlayAdvAsync(std::string resourceName, PlayOptions options);

private:
    Ref<ADVStarter> _advInstance;
};

} // namespace Orvel::ADV
