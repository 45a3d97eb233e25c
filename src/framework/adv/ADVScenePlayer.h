#pragma once

#include "core/OrderedMap.h"
#include "engine/tasks/Completion.h"
#include "framework/adv/ADVFolderPath.h"
#include "framework/adv/script/ADVSceneData.h"

#include <set>

namespace Orvel::ADV {

// Loads a script with what it includes, keeps its scenes and plays them by name.
class ADVScenePlayer final : public std::enable_shared_from_this<ADVScenePlayer> {
public:
    // Without a provider it can load, but not play.
    explicit ADVScenePlayer(Ref<ADVFunctionProvider> functionProvider = {}) : _functionProvider(functionProvider) {}

    // The files that must be downloaded before that script is played.
    static Task<std::set<std::string>> GetRequiredResourceListAsync(std::string resourceName);

    // A missing file is logged and adds no scenes; a mistaken one fails with ADVScriptError.
    Task<> LoadFileAsync(std::string resourceName, bool readExternalFiles = true, bool replaceScene = false,
                         std::string parentInfo = {});
    // An unknown scene ends at once.
    Task<> PlaySceneAsync(const std::string& sceneName, bool notFoundError) const;

    // Lets everything take no time, until one of the next two is called.
    Task<> SkipSceneAsync();
    void CancelSkip();
    void OnFinish() { CancelSkip(); }
    bool IsSkipping() const { return _skipTaskSource.has_value(); }

    const OrderedMap<std::string, ADVSceneData>& SceneDataDictionary() const { return _sceneDataDictionary; }
    // Those of the scene, then those of the scenes that it calls, each scene once.
    ADVCommandList GetCommandListWithCall(const std::string& targetScene) const;
    std::string CreateExportTextData(IADVExportDataConverter& converter) const;

    int CallCount = 0; // of scenes by scenes, since it was made
    std::string RootDir = ADVFolderPath::ScenarioDataFolderPath;

private:
    void RegisterScenes(const std::string& label, const std::string& path, std::string_view text, bool replaceScene);
    void CollectWithCalls(const std::string& sceneName, std::set<std::string>& visited, ADVCommandList& all) const;

    Ref<ADVFunctionProvider> _functionProvider;
    OrderedMap<std::string, ADVSceneData> _sceneDataDictionary;
    std::optional<Completion<>> _skipTaskSource;
};

} // namespace Orvel::ADV
