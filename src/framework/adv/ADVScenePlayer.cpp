#include "framework/adv/ADVScenePlayer.h"

#include "assets/bundles/AssetBundleAssetLoader.h"
#include "core/Strings.h"
#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVTable.h"
#include "framework/adv/ADVUtility.h"
#include "framework/adv/commands/ADVCommandCallScene.h"
#include "framework/adv/commands/ADVCommandMessage.h"
#include "framework/adv/script/ADVCommandParser.h"
#include "framework/adv/script/ADVScriptText.h"
#include "shared/Config.h"

namespace Orvel::ADV {

namespace {

bool IsRuleViolation(const std::string& sceneName)
{
    return sceneName.find_first_not_of("ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789-_") != sceneName.npos;
}

void CollectResources(const ADVCommandList& commands, std::set<std::string>& paths)
{
    for (const auto& command : commands) {
        if (const auto* needy = dynamic_cast<const IADVResourceRequiredCommand*>(command.get()))
            paths.insert(needy->GetResourcePath());
        if (const auto* message = dynamic_cast<const ADVCommandMessage*>(command.get()))
            CollectResources(message->SubCommands(), paths);
    }
}

} // namespace

Task<std::set<std::string>> ADVScenePlayer::GetRequiredResourceListAsync(std::string resourceName)
{
    const auto player = std::make_shared<ADVScenePlayer>();
    co_await player->LoadFileAsync(resourceName);
    if (const auto bundles = AssetBundleAssetLoader::Instance())
        co_await bundles->UpdateListAsync();

    std::set<std::string> paths;
    for (const auto& [name, scene] : player->_sceneDataDictionary)
        CollectResources(scene.GetCommandListAll(), paths);
    paths.erase("");
    co_return paths;
}

Task<> ADVScenePlayer::LoadFileAsync(std::string resourceName, bool readExternalFiles, bool replaceScene,
                                     std::string parentInfo)
{
    co_await ADVTable::LoadAllAsync();
    const std::string path =
        ADVUtility::NormalizePath(RootDir + "/" + resourceName + Config::Instance().ScenarioFileExtension);
    const std::optional<std::string> file = co_await ADVAssetLoader::LoadAsync<std::string>(path);
    if (!file) {
        ADVDebugLog::LogError("対象のファイルが見つかりません : " + parentInfo + path);
        co_return;
    }
    const std::string text = ReplaceAll(*file, "\r\n", "\n");
    RegisterScenes(parentInfo + resourceName, path, text, replaceScene);
    ADVDebugLog::Log("ファイルを読み込みました : " + parentInfo + path);
    if (!readExternalFiles)
        co_return;

    const std::string folder = resourceName.contains('/') ? resourceName.substr(0, resourceName.rfind('/')) : "";
    for (const bool isReplace : {false, true}) {
        for (const std::string& name : ADVScriptText::DirectiveNames(text, isReplace ? "replace" : "include")) {
            const std::string included = (name.starts_with('.') ? folder : "") + "/" + name;
            ADVDebugLog::Log("インクルード予定のシーン : " + included);
            co_await LoadFileAsync(included, false, isReplace, parentInfo + resourceName + " => ");
        }
    }
}

void ADVScenePlayer::RegisterScenes(const std::string& label, const std::string& path, std::string_view text,
                                    bool replaceScene)
{
    for (ADVScriptText::SceneBlock& block : ADVScriptText::CutScenes(text)) {
        const std::string sceneLabel = label + ":" + block.Name;
        if (!replaceScene && _sceneDataDictionary.contains(block.Name)) {
            ADVDebugLog::LogError("シーン名が重複しています:" + sceneLabel);
            continue;
        }
        if (IsRuleViolation(block.Name))
            ADVDebugLog::LogWarning("シーン名のルールが適用されていません、読み込みは行います:" + sceneLabel);
        ADVCommandParser parser(_functionProvider, sceneLabel, path, std::move(block.Lines));
        _sceneDataDictionary.insert_or_assign(block.Name, ADVSceneData(parser.CreateCommandList()));
    }
}

Task<> ADVScenePlayer::PlaySceneAsync(const std::string& sceneName, bool notFoundError) const
{
    if (const ADVSceneData* scene = _sceneDataDictionary.Find(sceneName))
        return scene->DoCommandAsync();
    if (notFoundError)
        ADVDebugLog::LogError("選択されたシーンが存在しません => " + sceneName);
    return {};
}

Task<> ADVScenePlayer::SkipSceneAsync()
{
    if (IsSkipping()) {
        ADVDebugLog::LogError("既にスキップ処理を実行中です");
        return {};
    }
    ADVPlayParams::Instance().IsSkipMode = true;
    return _skipTaskSource.emplace().Get();
}

void ADVScenePlayer::CancelSkip()
{
    if (const auto skip = std::exchange(_skipTaskSource, std::nullopt)) {
        ADVPlayParams::Instance().IsSkipMode = false;
        skip->Complete();
    }
}

ADVCommandList ADVScenePlayer::GetCommandListWithCall(const std::string& targetScene) const
{
    std::set<std::string> visited;
    ADVCommandList all;
    CollectWithCalls(targetScene, visited, all);
    return all;
}

void ADVScenePlayer::CollectWithCalls(const std::string& sceneName, std::set<std::string>& visited,
                                      ADVCommandList& all) const
{
    const ADVSceneData* scene = _sceneDataDictionary.Find(sceneName);
    if (!scene || !visited.insert(sceneName).second)
        return;
    const ADVCommandList commands = scene->GetCommandListAll();
    all.insert(all.end(), commands.begin(), commands.end());
    for (const auto& command : commands) {
        if (const auto* call = dynamic_cast<const ADVCommandCallScene*>(command.get()))
            CollectWithCalls(call->SceneName(), visited, all);
    }
}

std::string ADVScenePlayer::CreateExportTextData(IADVExportDataConverter& converter) const
{
    std::string text;
    for (const auto& [name, scene] : _sceneDataDictionary)
        text += scene.CreateExportTextData(converter);
    return text;
}

} // namespace Orvel::ADV
