#include "framework/adv/ADVFunctionProvider.h"

#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVScenePlayer.h"
#include "framework/adv/ADVSoundManager.h"
#include "framework/adv/parameters/ADVInGameParameterManager.h"
#include "framework/adv/parameters/ADVMessageParameterManager.h"
#include "framework/adv/parameters/ADVScenarioParameterManager.h"
#include "framework/adv/view/ADVViewObjectManager.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVFunctionProvider);

void ADVFunctionProvider::InitializeCommon(std::shared_ptr<ADVScenePlayer> scenePlayer)
{
    ADVDebugLog::Log("ADVScenePlayerを設定");
    Set<ADVScenePlayer>(std::move(scenePlayer));
    ADVDebugLog::Log("ゲーム内パラメータマネージャを設定");
    Set<ADVInGameParameterManager>(
        std::make_shared<ADVInGameParameterManager>(ADVPlayParams::Instance().ConvertLimitedRule));
}

Task<> ADVFunctionProvider::InitializeAsync(std::string voiceCueSheetName)
{
    ADVDebugLog::Log("オブジェクトマネージャを設定");
    const auto views = std::make_shared<ADVViewObjectManager>();
    views->Initialize(*this);
    Set<ADVViewObjectManager>(views);

    ADVDebugLog::Log("シナリオパラメータマネージャを設定");
    const auto parameters = std::make_shared<ADVScenarioParameterManager>();
    co_await parameters->InitializeAsync();
    Set<ADVScenarioParameterManager>(parameters);

    ADVDebugLog::Log("メッセージパラメータマネージャを設定");
    const auto messageParameters = std::make_shared<ADVMessageParameterManager>();
    co_await messageParameters->InitializeAsync();
    Set<ADVMessageParameterManager>(messageParameters);

    // The play may have been closed during the loading above. DestroyAsync() has then already run, and could not
    // release a sound manager that is created now.
    if (_play.IsCancelled())
        co_await CancelHere();
    ADVDebugLog::Log("サウンドマネージャを設定");
    Set<ADVSoundManager>(std::make_shared<ADVSoundManager>(voiceCueSheetName));
}

Task<> ADVFunctionProvider::DestroyAsync()
{
    if (const auto sound = Get<ADVSoundManager>())
        sound->Release();
    return {};
}

} // namespace Orvel::ADV
