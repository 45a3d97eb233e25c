#include "features/medley/booth/DJBoothMedleyEditPresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/tutorial/TutorialManager.h"
#include "app/tutorial/TutorialNavigator.h"
#include "assets/sound/BGMAttribute.h"
#include "features/medley/select/MedleyMusicSelectWindowView.h"
#include "features/music/select/MusicSelectModule.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IDJBoothService.h"

using namespace Shared::Services;

REGISTER_COMPONENT(DJBoothMedleyEditPresenter, StandardSceneBase).Mark(BGMAttribute::StartedByScreen());

namespace {

DJBoothMedleyEditPresenter::Musics SlotsOf(const DJBoothMedley& setlist)
{
    auto musics = setlist.GetMusics();
    musics.resize(DJBoothMedley::BlanktMusicIds.size());
    return musics;
}

} // namespace

Task<> DJBoothMedleyEditPresenter::LoadAsync(DJBoothMedley setlist)
{
    return SceneManager::LoadSceneAsync<DJBoothMedleyEditPresenter>(
        [setlist, musics = std::make_shared<Musics>(SlotsOf(setlist))](auto screen) {
            return screen->InitializeAsync(setlist, musics);
        });
}

Task<> DJBoothMedleyEditPresenter::InitializeAsync(DJBoothMedley setlist, std::shared_ptr<Musics> musics)
{
    _titleHeaderModule->UpdateData(CommonTextType::Club, CommonTextType::MusicSelect);
    _musicSelectWindow->Initialize(std::move(musics), _musicSelectModule.Get());
    _musicSelectWindow->OnDecide().Subscribe(
        this, [this, id = setlist.SetlistId](const std::vector<int>& musicIds) { SaveAsync(id, musicIds).Forget(); });
    return _musicSelectModule->InitializeAsync(_musicSelectWindow, {.ShowLesson = false});
}

Task<> DJBoothMedleyEditPresenter::FinishOpenAsync()
{
    if (TutorialManager::IsTutorial())
        _tutorialNavigator = TutorialNavigator::Show({}, GetText(CommonTextType::PleaseChooseMedleyMusic));
    return StandardSceneBase::FinishOpenAsync();
}

// Stores the songs on the server and goes back to the club, which then fetches its set lists again.
Task<> DJBoothMedleyEditPresenter::SaveAsync(int setlistId, std::vector<int> musicIds)
{
    co_await ApiClient::Create<IDJBoothService>().SetMedleyMusicAsync(setlistId, musicIds);
    TutorialManager::UpdatePhase(Shared::Objects::TutorialPhase::FinishSetlist);
    if (_tutorialNavigator)
        Destroy(_tutorialNavigator);
    BackButtonModule::CheckAndBack();
}

namespace {

class DJBoothMedleyEditDebugStarter : public DebugStarterBase<DJBoothMedleyEditPresenter> {
    Task<> InitializeAsync(Ref<DJBoothMedleyEditPresenter> screen) override
    {
        const std::int64_t userId = Player::Data->Profile->Id;
        const auto club = co_await ApiClient::Create<IDJBoothService>().GetUserClubAsync(userId);
        const auto& setlist = club.Medleys.at(0);
        const auto musics = std::make_shared<DJBoothMedleyEditPresenter::Musics>(SlotsOf(setlist));
        co_await screen->InitializeAsync(setlist, musics);
    }
};

} // namespace

REGISTER_COMPONENT(DJBoothMedleyEditDebugStarter);
