#include "live/start/LiveStartCutinModuleBase.h"

#include "assets/downloads/RevisionManager.h"
#include "assets/sound/SoundPlayer.h"
#include "assets/sound/players/RodArudizu.h"
#include "engine/audio/CueSheets.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/scene/Scenes.h"
#include "framework/scene/SceneManager.h"

using Orvel::Sound::RodArudizu;

REGISTER_COMPONENT(LiveStartCutinModuleBase, ModuleBase);

static bool Exists(std::string_view module)
{
    return std::ranges::any_of(FindEverywhere<IModule>(), [type = Type::Named(module)](const Ref<IModule>& each) {
        return type && type.Matches(*each.As<Component>());
    });
}

Task<> LiveStartCutinModuleBase::ShowAsync(Ref<IModule> caller, int characterId)
{
    _caller = caller;
    SoundPlayer::BGM().Stop();
    SetActive(true);
    co_await WhenAll(_animation->PlayToEnd(), SpeakAsync(characterId));
}

Task<> LiveStartCutinModuleBase::SpeakAsync(int characterId)
{
    constexpr int LiveStartCue = 0;
    const std::string sheet = fmt::format("voice/ondemand/live/live_general_{:03}", characterId);
    co_await Outcome(
        RevisionManager::Instance()->DownloadAsync(CueSheets::RelativePathOf(sheet), {.MostAttempts = FewAttempts}));
    _voicePlayer.emplace().SetCue(RodArudizu::GetOrAddAcb(sheet), LiveStartCue);
    _voicePlayback = _voicePlayer->Start();
}

Task<> LiveStartCutinModuleBase::CloseAsync()
{
    // If a live has opened, hides the screen from which it was started, with all modules of this screen. If any other
    // screen has opened, the modules must stay visible, because that screen may use them too.
    if (_caller && (Exists("LiveMainPresenter") || Exists("DJSimulatorPresenter"))) {
        for (const auto* field : Orvel::Scene::IModuleExtensions::GetModuleFields(*_caller)) {
            if (const Ref<IModule> module = SceneManager::GetModule(field->ModuleType()))
                module->HostObject()->SetActive(false);
        }
        _caller->HostObject()->SetActive(false);
    }
    _sePlayback.Stop();
    co_await WhenAll(_animation->PlayToEnd(*_hideAnimationClip), RodArudizu::WaitFinishedAsync(_voicePlayback));
}
