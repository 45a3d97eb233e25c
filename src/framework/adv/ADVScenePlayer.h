#pragma once

#include "core/OrderedMap.h"
#include "engine/tasks/Completion.h"
#include "framework/adv/ADVFolderPath.h"
#include "framework/adv/script/ADVSceneData.h"

#include <set>

namespace Orvel::ADV {

// Loads a script together with the scripts that it includes, and plays their scenes by name.
class ADVScenePlayer final : public std::enable_shared_from_this<ADVScenePlayer> {
public:
    // Without a function provider, scripts can be loaded but not played.
    explicit ADVScenePlayer(Ref<ADVFunctionProvider> functionProvider = {}) : _functionProvider(functionProvider) {}

    // Returns the files that must be downloaded before this script is played.
    static Task<std::set<std::string>> GetRequiredResourceListAsync(std::string resourceName);

    // Adds the scenes of a script to those already loaded. `readExternalFiles` also loads the scripts that it includes.
    // A missing file is only logged. When a command has a mistake, the loading fails with ADVScriptError.
    Task<> LoadFileAsync(std::string resourceName, bool readExternalFiles = true, bool replaceScene = false,
                         std::string parentInfo = {});
    // When there is no such scene, the task succeeds at once. `notFoundError` tells whether that is logged.
    Task<> PlaySceneAsync(const std::string& sceneName, bool notFoundError) const;

    // Begins to skip: from now on, pages turn by themselves, and everything whose duration depends on AtViewSpeed()
    // takes no time. The task ends when CancelSkip() or OnFinish() is called.
    Task<> SkipSceneAsync();
    void CancelSkip();
    void OnFinish() { CancelSkip(); }
    bool IsSkipping() const { return _skipTaskSource.has_value(); }

    const OrderedMap<std::string, ADVSceneData>& SceneDataDictionary() const { return _sceneDataDictionary; }
    // Returns the commands of the scene, followed by those of all scenes that it calls, directly or indirectly. Each
    // scene appears once.
    ADVCommandList GetCommandListWithCall(const std::string& targetScene) const;
    std::string CreateExportTextData(IADVExportDataConverter& converter) const;

    int CallCount = 0; // how often one scene has called another in this play
    std::string RootDir = ADVFolderPath::ScenarioDataFolderPath;

private:
    void RegisterScenes(const std::string& label, const std::string& path, std::string_view text, bool replaceScene);
    void CollectWithCalls(const std::string& sceneName, std::set<std::string>& visited, ADVCommandList& all) const;

    Ref<ADVFunctionProvider> _functionProvider;
    OrderedMap<std::string, ADVSceneData> _sceneDataDictionary;
    std::optional<Completion<>> _skipTaskSource;
};

} // namespace Orvel::ADV
