#include "app/title/TitlePresenter.h"

#include "app/account/TitleMenuPopup.h"
#include "app/account/signin/PendingSignIn.h"
#include "app/errors/ErrorLogGenerator.h"
#include "app/links/DeepLinkManager.h"
#include "app/links/LinkTargets.h"
#include "app/login/LoginSaveData.h"
#include "app/terms/TermsOfServiceAgreementPopup.h"
#include "app/title/DamagedSaveData.h"
#include "app/title/OpeningMoviePlayer.h"
#include "app/title/OutsideServices.h"
#include "app/title/SplashScreen.h"
#include "app/title/TitleDisplay.h"
#include "app/title/TitleTransitModule.h"
#include "app/title/TitleView.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/downloads/RequestException.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/movie/MoviePlayer.h"
#include "assets/sound/SoundExtensions.h"
#include "assets/sound/SoundPlayer.h"
#include "core/Version.h"
#include "engine/app/Application.h"
#include "engine/assets/Heap.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/services/Toast.h"
#include "engine/text/Label.h"
#include "features/home/HomePresenter.h"
#include "features/missions/MissionCompletedModule.h"
#include "features/music/MusicSelectSaveData.h"
#include "features/story/AdvHelper.h"
#include "features/story/AdvPlayer.h"
#include "framework/PerLogin.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/appbase/Option.h"
#include "framework/appbase/Popup.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/OpenPopup.h"
#include "framework/popup/PopupRoot.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "net/ApiClient.h"
#include "net/EnsureFileList.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"

REGISTER_COMPONENT(TitlePresenter, ModuleBase).Mark(IgnoreBackSceneAttribute{}).Mark(HoldsNoticesBackAttribute{});

static const SceneLink titleLink("Title");

namespace {

Task<> ConfirmQuitAsync()
{
    if (co_await ConfirmLossAsync("確認", CommonTextType::QuitAppConfirm))
        Application::Quit();
}

// Opens the first screen after the login. If this fails, loads the title screen again, because the title is already
// hidden and the player could do nothing.
Task<> EnterGameAsync()
{
    const auto entered = co_await Outcome(TutorialManager::StartGameAsync());
    if (entered.As<RpcError>())
        co_await ExplainRefusalAsync(entered);
    if (!entered && !SceneManager::IsLoading())
        SceneManager::LoadSceneAsync<TitlePresenter>().Forget();
    entered.Rethrow();
}

} // namespace

void TitlePresenter::OnWake()
{
    ErrorLogGenerator::StartErrorLogging();
    const bool isFirstScene = !SceneManager::CurrentScene();
    if (!isFirstScene)
        SoundPlayer::BGM().Stop();
    AdvPlayer::Abandon();
    // Links that players have shared are not followed until the next login.
    DeepLinkManager::SetEnabled(false);
    // The title screen must open even if the save data with the login cannot be read. The player is told about this
    // error after pressing the title.
    RunGuarded([this] { ShowTexts(); });

    SoundExtensions::AddSE(_startButton->OnClick, OutgameSE::Start).Add(this, [this] {
        _titleView->PlayPressAnimation();
        if (!_isStarting)
            StartAsync().Forget();
    });
    OnPress(this, _movieButton, [this] { return ReplayMovieAsync(); });
    OnPress(this, _deleteAssetsButton, [this] { return ClearCacheAsync(); });
    OnPress(this, _menuButton, [this] { return OpenMenuAsync(); });
    AndroidBackKey::RegisterCallback([] { return ConfirmQuitAsync().Forget(), true; },
                                     [title = GetNode()] { return !title; });
    Application::OnResume.Add(this, OutsideServices::ReportResume);

    if (isFirstScene)
        FinishOpenAsync().RunInBackground();
    SceneManager::ClearBackSceneStack();
}

void TitlePresenter::ShowTexts()
{
    _appVersion->SetText(Format(CommonTextType::AppVersion, ApplicationVersion));
    _copyright->SetText(GetText(CommonTextType::Copyright));
    if (const std::string playerId = LoginSaveData::Load().PlayerId(); !playerId.empty())
        _playerId->SetText(Format(CommonTextType::PlayerID, playerId));
}

Task<> TitlePresenter::FinishOpenAsync()
{
    // Closes all popups of the previous screen. Some of them may have appeared while this screen was opening.
    PopupRoot::DestroyAllPopups();
    EndLogin();
    Option::Current().ApplyOutGameDisplaySetting();
    _voicePlayer = co_await _splashScreen->PlayAsync(Title);
    _splashScreen->GetNode()->Destroy();
    co_await _openingMovie->PlayAndWaitFinishedAsync();

    const TitleDisplay display = TitleDisplay::Current();
    _voicePlayer->Play(display.VoiceCueName);
    SoundPlayer::BGM().Play(Title, display.BGMCueId);
    _titleView->ShowAsync().Forget();
    Heap::ReplenishAsync().Forget();

    co_await ConnectAsync();
    co_await DamagedSaveData::OfferTransferCodeAsync();
    co_await Option::MigrateAsync();
    ResumePendingSignInAsync(GetNode()).Forget();
}

Task<> TitlePresenter::ConnectAsync()
{
    if (!_isConnected && !_connecting.IsRunning())
        _connecting = AttemptConnectionAsync();
    return _connecting;
}

Task<> TitlePresenter::AttemptConnectionAsync()
{
    co_await ApiClient::InitializeAsync();
    _isConnected = true;
    // Deletes the voices of stories, because they would need more and more space. They are downloaded again when a
    // story is played.
    RevisionManager::Instance()->DeleteFiles(
        [](const std::string& path, int) { return AdvHelper::IsVoiceResource(path); });
    _titleView->ShowCardAsync().Forget();
}

Task<> TitlePresenter::StartAsync()
{
    _isStarting = true;
    const OnExit allowAnotherTry([this] { _isStarting = false; });
    const auto started = co_await Outcome(TryToStartAsync());
    // Explains the error to the player. An RpcError is left out, because StartAsync() is called with Forget(), which
    // shows a message for an RpcError.
    //
    // The explanations are toasts, because toasts stay visible when the title screen starts again with the logos.
    if (started.As<Orvel::SaveData::SaveDataSerializeException>())
        DamagedSaveData::OfferToSetAsideAsync().Forget();
    else if (const auto* download = started.As<Orvel::Network::RequestException>()) {
        download->MarkTold();
        Toast::Get().Show("下載還沒有完成。再敲一次，就從剛才的地方繼續。");
    } else if (!started && !started.As<RpcError>()) {
        // If the game has the server's list of files, the cause may be a damaged file on this device. So the toast
        // tells the player how to delete the downloaded files.
        const auto revisions = RevisionManager::Instance();
        Toast::Get().Show(revisions && revisions->HasServerItems()
                              ? "無法載入遊戲資料。如果一直發生，請按「清除暫存」。"
                              : "無法載入遊戲資料，請稍後再試。");
    }
    started.Rethrow();
}

Task<> TitlePresenter::TryToStartAsync()
{
    co_await ConnectAsync();
    if (!co_await TermsOfServiceAgreementPopup::ConfirmAsync())
        co_return;
    OutsideServices::InitSDK();
    co_await LogInAsync();
    co_await FadeOutAsync();
    co_await EnterGameAsync();
}

Task<> TitlePresenter::LogInAsync()
{
    _startButton->SetInteractable(false);
    OnExit allowAnotherTry([this] { _startButton->SetInteractable(true); });
    co_await LoginSaveData::LoginAsync();
    co_await Player::InitializeAsync();
    co_await Player::UpdateLivePassExpireAtAsync();
    allowAnotherTry.Cancel();
}

Task<> TitlePresenter::FadeOutAsync()
{
    const auto block = InputBlockController::BlockWithUsing();
    co_await _titleView->HideAsync();
    co_await SceneManager::LoadModuleAsync<TitleTransitModule>(
        [group = Ref<CanvasGroup>(_canvasGroup)](auto) { group->SetAlpha(0); });
}

Task<> TitlePresenter::ReplayMovieAsync()
{
    co_await ConnectAsync();
    co_await EnsureFileListAsync();
    MoviePlayer::ShowAsync(EnumText(CommonTextType::PlayOpeningMovieConfirm), OPMovie).Forget();
}

Task<> TitlePresenter::ClearCacheAsync()
{
    if (!co_await ConfirmLossAsync("確認", CommonTextType::ClearCacheConfirm))
        co_return;
    co_await ConnectAsync();
    RevisionManager::Instance()->DeleteResourceList();
    MovieModeSaveData::Delete();
    MovieModeSaveData::DeleteCache();
    MusicSelectSaveData::Delete();
}

Task<> TitlePresenter::OpenMenuAsync()
{
    co_await ConnectAsync();
    co_await OpenPopupAsync<TitleMenuPopup>();
}
