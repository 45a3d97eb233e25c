#include "app/start/ApplicationManager.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/app/Screen.h"
#include "engine/audio/Audio.h"
#include "engine/scene/Scenes.h"
#include "features/story/AdvPlayer.h"
#include "framework/appbase/Option.h"
#include "ui/screen/AspectRatioAdjuster.h"

REGISTER_COMPONENT(ApplicationManager);

namespace {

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
    ShowBelt();
    Screen::OnChanged.Add(this, [this] { ShowBelt(); });
    Application::OnFocus.Add(this, [this](bool hasFocus) { OnFocus(hasFocus); });
}

void ApplicationManager::ShowBelt()
{
    _blackBelt->SetActive(AspectRatioAdjuster::GetRate() < 1);
}

void ApplicationManager::OnFocus(bool hasFocus)
{
    if (_cri->IsActive())
        SoundPlayer::BGM().TogglePause(!hasFocus);
    AdvPlayer::TogglePause(!hasFocus);

    // During a live, the clock is stopped and started by the live itself.
    if (!IsLiveRunning())
        Clock::SetScale(hasFocus ? *_defaultTimeScale : 0);
}
