#include "debug/play/GameRun.h"

#include "app/account/TransferTabs.h"
#include "app/login/LoginSaveData.h"
#include "app/start/GlobalInitializer.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/downloads/DownloadStore.h"
#include "core/Cipher.h"
#include "core/Installation.h"
#include "core/Places.h"
#include "debug/gallery/Gallery.h"
#include "debug/play/Newcomer.h"
#include "debug/play/SilentLogin.h"
#include "debug/stories/ReadAllStories.h"
#include "debug/wander/Catalogue.h"
#include "debug/wander/Wanderer.h"
#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/app/LinkInbox.h"
#include "engine/app/Screen.h"
#include "engine/assets/Heap.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/files/Png.h"
#include "engine/graphics/window/Window.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/tasks/Waits.h"
#include "features/home/HomeArrivals.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/story/AdvPlayer.h"
#include "framework/adv/ADVInstanceManager.h"
#include "framework/appbase/TipsSaveData.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/PopupContentBase.h"
#include "framework/savedata/SaveDataManager.h"
#include "framework/scene/DebugServer.h"
#include "framework/scene/SceneFiles.h"
#include "framework/scene/SceneManager.h"
#include "net/InitServer.h"
#include "shared/Player.h"
#include "shared/consts/Consts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/resources/PublishedRevision.h"
#include "shared/resources/ResourceList.h"
#include "ui/input/InputField.h"

#include <csignal>
#include <thread>
#include <unistd.h>

namespace {

using namespace Orvel::AssetManagement;

// How long to wait after a screen has opened. The opening animation of every screen is shorter.
constexpr float RestSeconds = 1.5f;
// How long to wait after a live. This is enough for the first page of the results to count up its numbers.
constexpr float ResultsSeconds = 5;

volatile std::sig_atomic_t isInterrupted = false;

// Whether a screen is open. The gallery and the first title screen are opened by LoadScene(), so SceneManager does not
// know them. While SceneManager has no current screen, this function looks at the loaded scenes instead.
bool HasOpened(const std::string& sceneName)
{
    if (SceneManager::CurrentScene())
        return SceneManager::CurrentSceneName() == sceneName && !SceneManager::IsLoading();
    return std::ranges::any_of(LoadedScene::All(),
                               [&](const Ref<LoadedScene>& scene) { return scene->Name() == sceneName; });
}

// Whether the player can see and use the current screen. This is false, for example, while a popup with tips is open,
// or during the story that begins at the first visit home.
bool IsInView()
{
    return !InputBlockController::IsBlocking() && !FindFirst<Orvel::Popup::PopupContentBase>()
           && !Orvel::ADV::ADVInstanceManager::Instance().Current();
}

// Slows a stepped run down to real time while the player is in a room with others, because the deadlines of the room
// follow real time. Only the song itself may be played faster.
void KeepPaceWithRoom()
{
    if (!Clock::IsStepped())
        return;
    // GetModule() only finds modules of the current screen. A screen that is still loading is not current yet, so its
    // module is searched for among all components.
    const auto room = SceneManager::IsLoading() ? FindFirst<MultiConnectionHolderModule>()
                                                : SceneManager::GetModule<MultiConnectionHolderModule>();
    if (room && room->IsConnecting() && SceneManager::CurrentSceneName() != "MultiLive")
        std::this_thread::sleep_for(std::chrono::duration<float>(1 / static_cast<float>(Clock::TargetRate())));
}

bool IsGallery(const std::string& sceneName)
{
    return sceneName == "Gallery" || sceneName.starts_with("Gallery/");
}

// Whether a scene with this name can be opened on its own. This includes modules that are not screens.
bool CanOpen(const std::string& sceneName)
{
    return IsGallery(sceneName) || Orvel::Scene::TypeInScene(sceneName);
}

void RequireWritable(const std::filesystem::path& folder)
{
    if (access(folder.c_str(), W_OK) != 0)
        throw std::system_error(errno, std::generic_category(), "the game cannot write to " + folder.string());
}

// Throws when the data folder was written with other keys than those of this working tree. Without this check, the
// title would open without texts and without the player's account.
void RequireKeysOf(const std::filesystem::path& dataFolder)
{
    if (Orvel::SaveData::SaveDataManager::IsOfOtherKey())
        throw std::runtime_error(
            fmt::format("the data in {} is encrypted with other keys than those in {}. Replace this file with the "
                        ".keys of the working tree that the data comes from. If those keys are lost, move the data "
                        "folder away, and the game starts with a new one. src/server/README.md explains how to get the "
                        "account back from the old folder's server/game.sqlite.",
                        dataFolder.string(), (ContentFolder().parent_path() / ".keys").string()));
}

// Returns the packed content. Throws if there is none, or if it was encrypted with other keys than those of this
// working tree, because the server would then refuse every new player. This can happen when the program is started from
// an IDE, because only ./play packs the content first.
PublishedRevision RequireContent(const std::filesystem::path& resources)
{
    try {
        if (const auto packed = PublishedRevision::Current(resources); packed && !packed->ReadList().empty())
            return *packed;
    } catch (const CipherError&) {
    }
    throw std::runtime_error(resources.string()
                             + " contains no packed content that the keys in .keys can decrypt. To pack this working "
                               "tree's content, run ./play, or build the target play-content");
}

// Deletes downloaded files that come from another working tree and have a higher version than the files of this one.
// Otherwise the game would keep them, because it takes a higher version for newer.
void ForgetDownloadsOfOtherTree(const PublishedRevision& packed)
{
    const ResourceList files = packed.ReadList();
    DownloadStore(Places::Persistent()).Delete([&files](const std::string& path, int version) {
        const ResourceItem* here = files.Find(path);
        return here && version > here->Revision;
    });
}

// Marks the tips of the screen as already shown before it opens, so that their popup does not cover it.
Task<> OpenWithoutTipsAsync(std::string scene)
{
    TipsSaveData::Instance().SetDisplayed(scene);
    co_await SceneManager::DebugStartAsync(scene);
}

void ShowChangedLayoutsAtOnce()
{
    Layouts::WatchFiles();
    Layouts::OnChanged.Add(Owner::Program(), [] {
        // While a story is running, nothing is rebuilt. The screen below the story may have started it, and would start
        // it again.
        if (Orvel::ADV::ADVInstanceManager::Instance().Current())
            return;
        // The game's time stands still while another window has the focus, here the editor in which the layout was
        // saved. Lets the time run, so that the new screen can fade in.
        Clock::SetScale(1);
        const bool isFirstTitle = !SceneManager::CurrentScene() && !SceneManager::IsLoading() && HasOpened("Title");
        (isFirstTitle ? SceneManager::LoadSceneAsync("Title") : SceneManager::RebuildAsync()).Forget();
    });
}

} // namespace

int GameRun::Run()
{
    const std::array named{_options.scene, _options.until};
    const auto unknown = std::ranges::find_if(named, [](const auto& name) { return !name.empty() && !CanOpen(name); });
    if (_options.listScenes || unknown != named.end()) {
        fmt::print("{}\n", fmt::join(Catalogue::Screens(), "\n"));
        if (_options.listScenes)
            return 0;
        std::fflush(stdout);
        throw std::invalid_argument(fmt::format("there is no screen {}; the list above shows all screens", *unknown));
    }

    const std::filesystem::path dataFolder = ChooseDataFolder();
    if (!_options.link.empty() && LinkInbox::Send(dataFolder, _options.link))
        return 0;
    create_directories(dataFolder);
    RequireWritable(dataFolder);
    const LinkInbox inbox(dataFolder);
    if (!inbox.IsListening())
        throw std::runtime_error(fmt::format(
            "a game is already running with the data in {}. To start a second one, add --data DIR with another folder",
            dataFolder.string()));
    Places::SetDataFolder(dataFolder);
    if (exists(Places::Persistent()))
        RequireWritable(Places::Persistent());
    RequireKeysOf(dataFolder);

    Heap::KeepFreed();
    SetUpScreenAndClock();
    StartServer();
    RunFrames();
    return Application::ExitCode();
}

// Returns the folder of --data. Without --data, returns data/, or a temporary folder for runs that open a screen
// directly or make up an account, so that their made-up data never mixes with the player's own.
std::filesystem::path GameRun::ChooseDataFolder()
{
    if (!_options.data.empty())
        return absolute(_options.data);
    if (_options.fresh || _options.veteran || _options.wanderSteps > 0 || !_options.scene.empty()
        || !_options.chart.ChartIds.empty() || _options.episode || _options.readsAllStories)
        return _freshFolder.emplace().Path();
    return ContentFolder().parent_path() / "data";
}

void GameRun::SetUpScreenAndClock()
{
    Screen::SetSize(_options.width, _options.height);
    if (_options.fast || _options.IsUnattended())
        Clock::UseSteps();

    const Window::Options window{"夜里見", "title/icon", _options.hasSize ? "" : Places::Data() / "window.txt"};
    const bool hasWindow = !_options.IsUnattended() && Window::Open(window);
    if (!hasWindow && !_options.IsUnattended())
        fmt::print(stderr, "There is no display, so the game runs without a window. Stop it with Ctrl+C. To see it, "
                           "use --picture FILE.\n");
    if (!hasWindow || _options.ignoreFocus)
        Application::IgnoreFocus();
}

void GameRun::StartServer()
{
    if (_options.server.empty()) {
        const std::filesystem::path resources =
            _options.resources.empty() ? PublishedRevision::PlayFolder() : absolute(_options.resources);
        const PublishedRevision packed = RequireContent(resources);
        _server.emplace(Server::ServerProcess::Options{
            .DataFolder = Places::Data(), .Resources = resources, .Developer = Clock::IsStepped()});
        // The data folder may come from a newer working tree. In that case the server refuses to start, and the
        // folder's downloads must stay. So ForgetDownloadsOfOtherTree() is called only after the server has started.
        ForgetDownloadsOfOtherTree(packed);
        DebugServer::Tell = [this](const std::string& command) { return _server->Command(command); };
        if (_options.skipTutorial)
            _server->Command("newcomers None");
        if (!_options.date.empty()) {
            _server->Command("clock " + _options.date);
            // Sets the date right away, because the title chooses its picture and music by the date, and opens before
            // the server has told the date to the game.
            if (const auto date = Date::Parse(_options.date))
                DateTimeHelper::SetServerTime(*date);
        }
    }
    InitServer::SetAddress(_server ? _server->Address() : _options.server);
}

void GameRun::RunFrames()
{
    const auto interrupt = [](int) { isInterrupted = true; };
    for (const int signal : {SIGINT, SIGTERM})
        std::signal(signal, interrupt);
    // Under nohup the program ignores SIGHUP, and must go on ignoring it.
    if (std::signal(SIGHUP, interrupt) == SIG_IGN)
        std::signal(SIGHUP, SIG_IGN);

    TransferTabs::OffersSignIn = _options.signIn;
    Orvel::Scene::CheckSceneNames();
    Application::BeforeFirstScene.Add(Owner::Program(), GlobalInitializer::Initialize);
    Instantiate(Layouts::Load("FocusRing"));
    Instantiate(Layouts::Load("DeveloperConsole"));
    Application::Start();
    if (!_options.IsUnattended())
        ShowChangedLayoutsAtOnce();
    if (!_options.link.empty())
        Application::ReportLink(_options.link);

    if (!_options.album.empty())
        _album.emplace(_options.album);
    PlayAsync().Forget();
    while (!Application::IsQuitting()) {
        if (_server)
            _server->KeepAlive();
        Frame::Run();
        Film();
        Clock::AwaitNextFrame();
        KeepPaceWithRoom();
        if (isInterrupted)
            Application::Quit(_options.IsUnattended() ? 1 : 0);
    }

    if (!_options.picture.empty())
        WritePng(_options.picture, Renderer::Snapshot());
    _album.reset();
    _robot.reset();
    InputField::StoreBeforeShutdown();
    Application::Shutdown();
    if (_server)
        _server->Stop();
}

void GameRun::Film()
{
    if (!_filmStart || _options.film <= 0 || Clock::RealTime() < *_filmStart + _options.film * float(_filmedPictures))
        return;
    std::filesystem::path file = _options.picture;
    file.replace_extension(fmt::format("{:03}.png", ++_filmedPictures));
    WritePng(file, Renderer::Snapshot());
}

Task<> GameRun::PlayAsync()
{
    // With --chart or --episode, the home screen only opens so that the player can return to it after the live or
    // story. Its notices are not shown at this first opening, but stay queued for the next one.
    HomeArrivals::IsSwitchedOn = _options.chart.ChartIds.empty() && !_options.episode && !_options.readsAllStories;
    try {
        if (!_options.chart.ChartIds.empty())
            co_return co_await PlayChartAsync();
        co_await OpenFirstSceneAsync();
        if (_options.episode)
            co_await StartEpisodeAsync();
        if (_options.readsAllStories)
            co_await ReadAllStoriesAsync();
        HomeArrivals::IsSwitchedOn = true;
        _filmStart = Clock::RealTime();
        const auto newcomer = std::make_shared<Newcomer>();
        if (!_options.until.empty()) {
            co_await newcomer->PlayUntilAsync([goal = _options.until] { return HasOpened(goal); });
            co_await Delay(RestSeconds, TimeBase::Real);
            co_await newcomer->PlayUntilAsync(IsInView);
        }
        if (_options.chart.RobotStyle)
            _robot.emplace(*_options.chart.RobotStyle);
        for (const std::string& widget : _options.presses)
            co_await newcomer->PressAsync(widget);
        if (_options.wanderSteps > 0)
            co_await WanderAsync();
        if (_options.IsUnattended()) {
            co_await Delay(RestSeconds + _options.linger, TimeBase::Real);
            Application::Quit();
        }
    } catch (const std::exception& error) {
        fmt::print(stderr, "play: {}\n", error.what());
        Application::Quit(1);
    }
}

Task<> GameRun::OpenFirstSceneAsync()
{
    const bool beginsAtHome = _options.veteran || _options.episode || _options.readsAllStories;
    const std::string name = _options.scene.empty() && beginsAtHome ? "Home" : _options.scene;
    if (name.empty() || name == "Title") {
        TellServer();
        if (!co_await LoadScene("Title"))
            throw std::runtime_error("the title screen could not be opened");
        co_return;
    }

    co_await LogInAsync();
    if (IsGallery(name)) {
        co_await LoadScene("Gallery");
        FindFirst<Gallery>()->Show(name == "Gallery" ? "Widgets" : name.substr(name.find('/') + 1));
    } else {
        co_await OpenWithoutTipsAsync(name);
    }
}

// Logs in. If this creates an account on the server that GameRun has started, the server then makes it look as if it
// had been played for months. An existing account, or one on another server, stays as it is.
Task<> GameRun::LogInAsync()
{
    const bool isNewAccount = LoginSaveData::Load().Token().empty();
    co_await LogInSilentlyAsync();
    if (isNewAccount && _server)
        _server->Command(fmt::format("veteran {}", Player::Data->Profile->Id));
    TellServer();
    if (_server)
        co_await Player::InitializeAsync();
    co_await Player::UpdateLivePassExpireAtAsync();
}

void GameRun::TellServer() const
{
    for (const std::string& command : _options.commands)
        fmt::print("{}", _server->Command(command));
}

Task<> GameRun::WanderAsync()
{
    if (!SceneManager::CurrentScene())
        co_await std::make_shared<Newcomer>()->PlayUntilAsync(
            [] { return HasOpened("Home") && !TutorialManager::IsTutorial(); });
    Random::Shared() = Random(_options.seed);
    if (_server)
        _server->Command(fmt::format("seed {}", _options.seed));
    if (_options.faults)
        _server->Command(fmt::format("scatter {}", _options.seed));

    using enum Watchman::LoggedErrors;
    const auto wanderer = std::make_shared<Wanderer>(_options.seed, _options.faults ? AreExpected : AreFaults);
    co_await wanderer->WanderAsync(_options.wanderSteps);
    if (_options.faults)
        _server->Command("mend");
    co_await wanderer->GoHomeAsync();
    co_await wanderer->CompareWithServerAsync();
    co_await wanderer->MeasureMemoryAsync();
    fmt::print("{}", wanderer->Report());
}

// Completes when the story itself has begun, after the notice that it is loading.
Task<> GameRun::StartEpisodeAsync()
{
    if (!_options.episode->Master())
        throw std::runtime_error(fmt::format("there is no story {}", _options.episode->ScenarioResourceName()));
    const auto isShown = [] {
        const auto story = Orvel::ADV::ADVInstanceManager::Instance().Current();
        return story && story->ScenePlayer();
    };
    const auto played = AdvPlayer::PlayImmediatelyAsync(*_options.episode);
    // When a story cannot be played, a popup tells the player why. In an unattended run, nobody would close the popup,
    // so the run fails.
    const auto isGivenUp = [this] { return _options.IsUnattended() && FindFirst<Orvel::Popup::PopupContentBase>(); };
    co_await Until(Owner::Program(), [&] { return isShown() || isGivenUp() || !played.IsRunning(); });
    if (isGivenUp())
        throw std::runtime_error("the story cannot be played; the log above shows the reason");
    if (played.IsFailed())
        co_await played;
}

// Plays the charts of --chart, with an account that has the live pass. Only with the pass does a live show the
// judgement Just Perfect and the marks FAST and SLOW.
Task<> GameRun::PlayChartAsync()
{
    co_await LogInSilentlyAsync();
    const std::int64_t user = Player::Data->Profile->Id;
    _server->Command(fmt::format("subscribe {} {}", user, Shared::Consts::PurchaseConsts::LivePassId));
    for (const int chart : _options.chart.ChartIds)
        _server->Command(fmt::format("chart {} {}", user, chart));
    TellServer();
    co_await Player::InitializeAsync();
    co_await Player::UpdateLivePassExpireAtAsync();

    co_await OpenWithoutTipsAsync("Home");
    _filmStart = Clock::RealTime();
    fmt::print("{}\n", co_await RunChartAsync(_options.chart));
    HomeArrivals::IsSwitchedOn = true;
    const auto newcomer = std::make_shared<Newcomer>();
    for (const std::string& widget : _options.presses)
        co_await newcomer->PressAsync(widget);
    if (!_options.chart.StopAt || !_options.presses.empty())
        co_await Delay(ResultsSeconds, TimeBase::Real);
    if (_options.chart.RobotStyle || _options.IsUnattended())
        Application::Quit();
}
