#include "assets/movie/MoviePlayer.h"

#include "assets/downloads/DownloadModule.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/movie/MovieSong.h"
#include "assets/sound/SoundPlayer.h"
#include "assets/sound/players/BGMPlayer.h"
#include "core/Files.h"
#include "core/Numbers.h"
#include "core/Places.h"
#include "engine/app/Application.h"
#include "engine/canvas/AspectFitter.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/layout/Layouts.h"
#include "engine/motion/Tween.h"
#include "engine/movie/Movie.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/appbase/Popup.h"
#include "framework/ui/OnPress.h"
#include "master/music/MusicMaster.h"
#include "shared/Player.h"
#include "ui/NumberExtensions.h"

REGISTER_COMPONENT(MoviePlayer);

namespace {

constexpr float FadeSeconds = 0.2f;
constexpr float HeaderTimeLimit = 10;

} // namespace

Task<> MoviePlayer::ShowAsync(std::string message, std::string path, UpdateFunction onUpdate, Pauser pauser)
{
    const auto revisions = RevisionManager::Instance();
    if (!revisions)
        throw std::logic_error("No movie can be shown before the init server has answered");
    const std::vector<DownloadFile> missing = revisions->GetNeedsDownloadFiles({path});
    if (!missing.empty())
        message += Format(CommonTextType::MovieDownloadSize, NumberExtensions::ToMB(missing.front().Size));
    const Popup confirmation(CommonTextType::PlayMovieConfirm);
    if (!co_await confirmation.ShowOkCancelPopupAsync(message, "取消", CommonTextType::Playback))
        co_return;

    // On the title screen deep links are already off, and must stay off until the login. So restore the former state
    // afterwards, instead of switching them on.
    const OnExit restoreLinks([wereEnabled = SwitchDeepLinks(false)] { SwitchDeepLinks(wereEnabled); });
    co_await DownloadModule::DownloadAsync(missing, DownloadModule::WorkerCount, true);
    const Ref<MoviePlayer> player = Instantiate(co_await Layouts::LoadAsync<MoviePlayer>("MoviePlayer"));
    co_await player->PlayAsync(path, onUpdate, pauser);
}

Task<> MoviePlayer::ShowAsync(const MusicMaster* music)
{
    const std::uint64_t key = co_await music->GetEncryptKeyAsync();
    const bool isOwned = Player::HasMovie(music->Id);
    const auto song = std::make_shared<MovieSong>(music->MusicFileName(), key,
                                                  isOwned ? std::nullopt : std::optional(PreviewMilliseconds));
    const auto question = isOwned ? CommonTextType::PlayMovieXConfirm : CommonTextType::PreviewMovieXConfirm;
    co_await ShowAsync(Format(question, music->Name), music->MoviePath(), std::bind_front(&MovieSong::FollowSong, song),
                       std::bind_front(&MovieSong::Pause, song));
}

Task<> MoviePlayer::PlayAsync(std::string path, UpdateFunction onUpdate, Pauser pauser)
{
    const OnExit destroy([node = GetNode()] { node->Destroy(); });
    const std::optional<std::filesystem::path> file = SafePath(Places::Persistent(), path);
    if (!file)
        co_return;

    _controller->SetFile(*file);
    GetNode()->SetActive(true);
    const Tween fadeIn = Animate(this, Animated::Alpha(_camvasGroup), 1, FadeSeconds);
    const auto playback = co_await Outcome(RunAsync(std::move(onUpdate), std::move(pauser)));

    _pauseButton->SetInteractable(false);
    fadeIn.Stop();
    co_await Animate(this, Animated::Alpha(_camvasGroup), 0, FadeSeconds);
    playback.Rethrow();
}

Task<> MoviePlayer::RunAsync(UpdateFunction onUpdate, Pauser pauser)
{
    SoundPlayer::BGM().Stop();
    const OnExit bringMusicBack([] { SoundPlayer::BGM().Replay(); });

    const auto hasFailed = [this] { return _controller->Status() == MovieStatus::Error; };
    _controller->Play();
    co_await Race(Until(this, [&] { return _controller->Height() > 0 || hasFailed(); }),
                  Delay(HeaderTimeLimit, TimeBase::Real));
    if (_controller->Height() == 0)
        co_return;
    _fitter->SetRatio(static_cast<float>(_controller->Width()) / _controller->Height());

    if (!pauser)
        pauser = [this](bool isPaused) { _controller->Pause(isPaused); };
    if (!onUpdate)
        onUpdate = [](const Movie& movie) { return movie.Status() == MovieStatus::PlayEnd; };
    // The movie also pauses while the game's window does not have the focus.
    Application::OnFocus.Add(this, [this, pauser](bool hasFocus) { pauser(!hasFocus || _isPaused); });
    pauser(!Application::HasFocus());
    OnPress(this, _pauseButton, [this, pauser] { return AskWhetherToStopAsync(pauser); });
    AndroidBackKey::RegisterClickCallback(_pauseButton);

    while (!_isInterrupted && !hasFailed() && !onUpdate(*_controller))
        co_await NextFrame();
}

Task<> MoviePlayer::AskWhetherToStopAsync(Pauser pauser)
{
    enum Answer { StayPaused, Interrupt, Resume };

    pauser(_isPaused = true);
    const int answer = co_await Popup(CommonTextType::OneTimeInterrupt)
                           .ShowPopupAsync(CommonTextType::InterruptMoviePlaybackConfirm,
                                           {CommonTextType::Close, CommonTextType::Interrupt, CommonTextType::Restart});
    if (answer == Interrupt)
        _isInterrupted = true;
    else if (answer == Resume)
        pauser(_isPaused = false);
}
