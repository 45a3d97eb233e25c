#pragma once

#include "framework/adv/ADVConfig.h"
#include "framework/adv/ADVScenePlayer.h"

namespace Orvel::ADV {

// How a play has ended. Only after a regular end may the story count as read.
enum class ADVEnding {
    Regular,  // The story was played to its end, or closed by the player.
    Failed,   // The script was missing or had a mistake, or a command failed.
    Abandoned // The stage was destroyed from outside.
};

using ADVFinishAction = std::function<Task<>(ADVEnding)>;

// The root of the stage, on which one story is played. Sets the play up, plays its scenes and takes the stage down
// again.
class ADVStarter : public Component {
public:
    Ref<ADVConfig> Config() const { return _advConfig; }
    Ref<ADVFunctionProvider> FunctionProvider() const { return GetNode()->Get<ADVFunctionProvider>(); }
    // Null before InitializeAsync(), and again once the play has ended.
    std::shared_ptr<ADVScenePlayer> ScenePlayer() const { return _scenePlayer; }

    // InitializeAsync() and PlayAsync() are cancelled when the play is closed. PlayAsync() fails when the scene does
    // not exist.
    Task<> InitializeAsync(std::string resourceName, std::string voiceCueSheetName);
    Task<> PlayAsync(std::string sceneName);

    // Ends the play: stops the script where it is, runs the finish actions and destroys the stage. The stage is
    // destroyed even when one of the steps before fails. A second call only waits for the first, and its `ending` is
    // ignored.
    Task<> DestroyAsync(ADVEnding ending = ADVEnding::Regular);
    // Waits until DestroyAsync() has finished, no matter who calls it, and fails with the same error. Cancelled when
    // the stage is destroyed in another way.
    Task<> Destroyed() const { return _destruction.Get(); }
    bool IsClosed() const { return _ending.has_value(); }

    // Functions to call when the play ends, for whatever reason, from the first to the last. The play waits only for
    // the task of the last one.
    std::vector<ADVFinishAction> OnFinish;

protected:
    virtual Task<> OnStartInitializeAsync() { return {}; }
    virtual Task<> OnFinishInitializeAsync() { return {}; }
    // These two are not called when the play is abandoned, because the stage is then already being destroyed.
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
