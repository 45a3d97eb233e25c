#pragma once

#include "framework/adv/ADVConfig.h"
#include "framework/adv/ADVScenePlayer.h"

namespace Orvel::ADV {

// Why a play is taken down. Only a regular end may count as a story that was read.
enum class ADVEnding {
    Regular,  // It was played to its end, or closed by the player.
    Failed,   // The script was missing or mistaken, or a command failed.
    Abandoned // Its stage was destroyed from outside.
};

using ADVFinishAction = std::function<Task<>(ADVEnding)>;

// The root of the stage: sets one play up, plays its scenes and takes it down.
class ADVStarter : public Component {
public:
    Ref<ADVConfig> Config() const { return _advConfig; }
    Ref<ADVFunctionProvider> FunctionProvider() const { return GetNode()->Get<ADVFunctionProvider>(); }
    // Null before the set-up and after the end.
    std::shared_ptr<ADVScenePlayer> ScenePlayer() const { return _scenePlayer; }

    // These two are cancelled when the play is closed meanwhile. A scene that does not exist is a failure.
    Task<> InitializeAsync(std::string resourceName, std::string voiceCueSheetName);
    Task<> PlayAsync(std::string sceneName);

    // Stops the script where it stands and ends by destroying the stage, also when a hook fails.
    // A further call only waits for the first.
    Task<> DestroyAsync(ADVEnding ending = ADVEnding::Regular);
    // Ends as DestroyAsync does; cancelled when the stage goes in another way.
    Task<> Destroyed() const { return _destruction.Get(); }
    bool IsClosed() const { return _ending.has_value(); }

    // Started in their order when the play ends, however it does. Only the last is waited for.
    std::vector<ADVFinishAction> OnFinish;

protected:
    virtual Task<> OnStartInitializeAsync() { return {}; }
    virtual Task<> OnFinishInitializeAsync() { return {}; }
    // An abandoned play has no time for these two.
    virtual Task<> OnStartDestroyAsync() { return {}; }
    virtual Task<> OnFinishDestroyAsync() { return {}; }
    ADVEnding Ending() const { return _ending.value_or(ADVEnding::Regular); }

    void OnDestroy() override;

private:
    static Task<> TakeDownAsync(Ref<ADVStarter> starter);
    Task<> RunLastStepsAsync();
    Task<> InvokeOnFinish();
    void DropScenePlayer();
    Task<> UnlessClosed() const { return _ending ? CancelledTask() : Task<>(); }

    Setting<Ref<ADVConfig>> _advConfig{this, "_advConfig"};
    std::shared_ptr<ADVScenePlayer> _scenePlayer;
    std::optional<ADVEnding> _ending;
    Completion<> _destruction;
    bool _isTakenDown = false;
};

} // namespace Orvel::ADV
