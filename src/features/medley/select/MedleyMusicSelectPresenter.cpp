#include "features/medley/select/MedleyMusicSelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/sound/BGMAttribute.h"
#include "assets/sound/players/RodArudizu.h"
#include "assets/sound/players/SingleAcbPlayer.h"
#include "features/medley/difficulty/MedleyDifficultySelectPresenter.h"
#include "features/medley/select/MedleyMusicSelectWindowView.h"
#include "features/music/MusicSelectSaveData.h"
#include "features/music/prepare/SingleMusicSelectPresenter.h"
#include "features/music/select/MusicSelectModule.h"
#include "framework/appbase/Popup.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "live/start/LiveStartInfo.h"
#include "master/characters/CharacterMaster.h"
#include "net/ApiClient.h"
#include "shared/Config.h"
#include "shared/api/IMusicService.h"
#include "shared/consts/Consts.h"

REGISTER_COMPONENT(MedleyMusicSelectPresenter, StandardSceneBase).Mark(BGMAttribute::StartedByScreen());

using Musics = std::vector<const MusicMaster*>;

namespace {

std::shared_ptr<Musics> EmptySlots()
{
    return std::make_shared<Musics>(Shared::Consts::LiveConsts::MedleyMusicCount);
}

// Plays a line by a member of the café's staff, and completes when it is over. If the sound file cannot be downloaded,
// it completes without a sound.
Task<> LetStaffSpeakAsync()
{
    constexpr const char* Line = "vo_uichat_002001_811";
    const auto block = InputBlockController::BlockWithUsing();
    const std::string path = CharacterMaster::CafeStaff()->VoiceFilePath();
    if (const auto revisions = Orvel::AssetManagement::RevisionManager::Instance())
        co_await revisions->DownloadAsync(Orvel::Config::Instance().SoundFilePath + "/" + path + ".acb",
                                          {.MostAttempts = FewAttempts});
    Orvel::Sound::SingleAcbPlayer voice(path);
    co_await Orvel::Sound::RodArudizu::WaitFinishedAsync(voice.Play(Line));
}

Task<> ShowHiddenSongAsync(Shared::Services::HiddenMusicInfo hidden)
{
    co_await LetStaffSpeakAsync();
    co_await Popup(CommonTextType::InputSucceed).ShowOkPopupAsync(hidden.Message);
    const ChartDifficulty difficulty = MusicSelectSaveData::Load().GetDifficulty(false);
    co_await SceneManager::LoadSceneAsync<SingleMusicSelectPresenter>(
        [id = hidden.Id, difficulty](auto screen) { return screen->InitializeAsync(std::vector{id}, difficulty); });
}

// Some combinations of songs start a hidden song instead of a medley. The server tells which song. For all other
// combinations, the choice of the difficulties follows.
Task<> DecideAsync(std::vector<int> musicIds)
{
    const auto hidden = co_await ApiClient::Create<Shared::Services::IMusicService>().GetHiddenMusicAsync(musicIds);
    if (hidden)
        co_return co_await ShowHiddenSongAsync(*hidden);
    const auto startInfo = std::make_shared<LiveStartInfo>();
    startInfo->BackSceneType = Type::Of<MedleyMusicSelectPresenter>();
    MedleyDifficultySelectPresenter::Load(musicIds, startInfo);
}

class MedleyMusicSelectDebugStarter : public DebugStarterBase<MedleyMusicSelectPresenter> {
    Task<> InitializeAsync(Ref<MedleyMusicSelectPresenter> screen) override
    {
        return screen->InitializeAsync(EmptySlots());
    }
};

} // namespace

REGISTER_COMPONENT(MedleyMusicSelectDebugStarter);

Task<> MedleyMusicSelectPresenter::OpenEmptyAsync()
{
    return SceneManager::LoadSceneAsync<MedleyMusicSelectPresenter>(
        [musics = EmptySlots()](auto screen) { return screen->InitializeAsync(musics); });
}

Task<> MedleyMusicSelectPresenter::InitializeAsync(std::shared_ptr<Musics> musics)
{
    _titleHeaderModule->UpdateData(CommonTextType::MedleyLive, CommonTextType::MusicSelect);
    _musicSelectWindow->Initialize(musics, _musicSelectModule.Get());
    _musicSelectWindow->OnDecide().Subscribe(this,
                                             [](const std::vector<int>& musicIds) { DecideAsync(musicIds).Forget(); });
    return _musicSelectModule->InitializeAsync(_musicSelectWindow, {.ShowLesson = false});
}
