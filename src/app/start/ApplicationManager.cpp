#include "app/start/ApplicationManager.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/app/Screen.h"
#include "engine/audio/Audio.h"
#include "engine/scene/Scenes.h"
#include "features/story/AdvPlayer.h"
#include "framework/appbase/Option.h"

REGISTER_COMPONENT(ApplicationManager);

namespace {

// 2380 : 1080. Reckoned in float, a screen of just that size comes out as exactly 1.
constexpr float WidestAspect = 2.2037036f;

bool IsScreenTooWide()
{
    return WidestAspect / static_cast<float>(Screen::Width()) * static_cast<float>(Screen::Height()) < 1;
}

bool IsLiveRunning()
{
    return std::ranges::any_of(LoadedScene::All(), [](const auto& scene) { return scene->Name() == "LiveMain"; });
}

const HookUp soundStart(SoundPlayer::OnFirstUse, ApplicationManager::InitializeCri);

} // namespace

void ApplicationManager::InitializeCri()
{
    const Ref<ApplicationManager> manager = FindFirst<ApplicationManager>();
    if (!manager || manager->_cri->IsActive())
        return;
    manager->_cri->SetActive(true);
    Audio::Start();
    Option::Current().ApplyVolumes();
}

void ApplicationManager::OnWake()
{
    if (!IsScreenTooWide())
        _blackBelt->Destroy();
    Application::OnFocus.Add(this, [this](bool hasFocus) { OnFocus(hasFocus); });
}

void ApplicationManager::OnFocus(bool hasFocus)
{
    if (_cri->IsActive())
        SoundPlayer::BGM().TogglePause(!hasFocus);
    AdvPlayer::TogglePause(!hasFocus);

    // A live pauses itself.
    if (!IsLiveRunning())
        Clock::SetScale(hasFocus ? *_defaultTimeScale : 0);
}
