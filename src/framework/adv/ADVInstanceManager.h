#pragma once

#include "framework/adv/ADVStarter.h"

namespace Orvel::ADV {

// Plays stories, one at a time.
class ADVInstanceManager : public std::enable_shared_from_this<ADVInstanceManager> {
public:
    struct PlayOptions {
        Ref<Node> Parent = {};
        ADVFinishAction OnFinish = {};
        // Without a list, the start scene of the configuration.
        std::optional<std::vector<std::string>> Scenes = {};
        bool WithoutVoice = false;
        // Without one, the name of the script.
        std::optional<std::string> VoiceCueSheetName = {};
    };

    static ADVInstanceManager& Instance();

    Ref<ADVStarter> Current() const { return _advInstance; }

    // Null while another one runs.
    Task<Ref<ADVStarter>> CreateInstanceAsync(Ref<Node> parent);

    // Ends when the stage and the play's copy of the settings are gone, so that the next story can start: as done when
    // the story was played or closed, as failed with its failure, and as cancelled when the stage was destroyed.
    Task<> PlayAdvAsync(std::string resourceName, PlayOptions options);

private:
    Ref<ADVStarter> _advInstance;
};

} // namespace Orvel::ADV
