// Two players meet in a room. Each is a process of its own with its own data folder, and both use the same server.

#include "app/links/DeepLinkManager.h"
#include "app/start/GlobalInitializer.h"
#include "core/Files.h"
#include "core/Places.h"
#include "debug/play/SilentLogin.h"
#include "debug/robot/Robot.h"
#include "engine/app/Clock.h"
#include "engine/scene/Scenes.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/multi/rooms/MultiRoomSelectPresenter.h"
#include "framework/appbase/Option.h"
#include "framework/popup/testing/PopupTest.h"
#include "framework/scene/SceneManager.h"
#include "live/result/LiveResultData.h"
#include "live/result/LiveResultExits.h"
#include "live/result/LiveResultPresenterBase.h"
#include "live/sound/SoundManager.h"
#include "live/testing/LiveTest.h"
#include "master/music/ChartMaster.h"
#include "net/InitServer.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/resources/PublishedRevision.h"

#include <sys/wait.h>
#include <thread>
#include <unistd.h>

namespace {

namespace fs = std::filesystem;

class Musician : public PopupTest {
public:
    Musician(fs::path note, const Server::ServerProcess& server) : _note(std::move(note)), _server(server)
    {
        GlobalInitializer::Initialize();
        TestServer::IgnoreMissingPictures();
    }
    ~Musician() override { TearDown(); }

    void OpenARoom()
    {
        ChooseARoom();
        Option::Current().IsShowOnlyFairUseMusic = true;
        Press("創建房間");
        Press("房間創建");
        AwaitScreen("PrivateMultiMatching");
        WriteTextFile(_note, Holder()->PrivateRoomInfo()->Key);
        StartWithTheOther();
        PlayOneSong();
        StartWithTheOther();
        AwaitScreen("MultiMusicSelect");
    }

    void ComeByItsKey()
    {
        ChooseARoom();
        AwaitPaced([this] { return fs::exists(_note); });
        Press("搜尋房間");
        StepUntil([] { return Named("key") && CanReach(Named("key")); });
        Settle();
        Fill(Named("key"), ReadTextFile(_note).value());
        Press("入場");
        AwaitScreen("PrivateMultiMatching");
        AwaitPaced([] { return Shows(GetText(CommonTextType::FairUseMusicOnlyNotice)); });
        Press("OK");
        PlayOneSong();
        AwaitScreen("MultiMusicSelect");
    }

private:
    // How many times faster than in real time the players run. Both must run at the same speed, because the fever only
    // begins if both fill their gauges within about a second of the song.
    static constexpr float Speed = 4;
    // Half the frame rate of the game. Notes are hit less precisely then, but no test here needs the best grade.
    static constexpr int FramesPerSecond = 30;

    void TestBody() override {}

    static Ref<MultiConnectionHolderModule> Holder() { return SceneManager::GetModule<MultiConnectionHolderModule>(); }

    static void AwaitPaced(const std::function<bool()>& condition, int mostSeconds = 150)
    {
        using namespace std::chrono;
        const auto frame = duration_cast<steady_clock::duration>(duration<float>(1 / (FramesPerSecond * Speed)));
        const auto start = steady_clock::now();
        for (auto next = start; !condition(); next += frame) {
            if (steady_clock::now() > start + seconds(mostSeconds))
                throw std::runtime_error("Waits in vain at " + SceneManager::CurrentSceneName());
            Clock::SetTargetRate(FramesPerSecond);
            Step();
            std::this_thread::sleep_until(next);
        }
    }

    static void AwaitScreen(std::string_view name)
    {
        AwaitPaced([name] { return SceneManager::CurrentSceneName() == name && !SceneManager::IsLoading(); });
    }

    static void ChooseARoom()
    {
        Await(LogInSilentlyAsync());
        for (const MusicMaster* music : MusicMaster::GetList()) {
            const ChartMaster* chart = ChartMaster::Get(music->Id, ChartDifficulty::Easy);
            if (chart && chart->IsValid() && !music->IsLesson())
                LiveTest::InstallSilentSong(chart->Id);
        }
        Await(SceneManager::DebugStartAsync("LiveModeSelect"));
        Await(SceneManager::LoadSceneAsync<MultiRoomSelectPresenter>(
            [](auto screen) { return screen->InitializeAsync(LiveType::Single, nullptr); }));
    }

    static void StartWithTheOther()
    {
        AwaitPaced([] {
            const auto& users = Holder()->Users();
            return users.size() == 2 && std::ranges::none_of(users, [](const auto& user) { return user.IsPlaying; });
        });
        Press("start");
    }

    void PlayOneSong()
    {
        const Robot robot({});
        AwaitScreen("MultiMusicSelect");
        Press("random");
        // The players do not choose a difficulty. The game sends one at the deadline, which comes early because of the
        // command "hurry" and the players' faster clocks.
        AwaitScreen("MultiLive");
        const auto fever = Holder()->Receiver().OnAllUserFeverAvailable.Next(Holder().Get());
        const auto ended = Holder()->Receiver().OnAllUserLiveEnded.Next(Holder().Get());
        // At four times the speed, the song ends before the server accepts a result. The command "curtain" makes the
        // server accept the result anyway.
        AwaitPaced([] { return FindFirst<SoundManager>()->Time > 1; });
        _server.Command("curtain");
        AwaitScreen("LiveResultScoreGauge");
        AwaitPaced([&] { return ended.IsDone(); });
        EXPECT_TRUE(fever.IsDone());
        for (const auto& user : Holder()->Users())
            EXPECT_GT(Holder()->PlayData().at(user.Id).Score.Score, 0) << user.Name;
        // Does the same as the button that leads back from the last result page.
        Await(LiveResultExits::GoBackAsync(
            SceneManager::CurrentScene().As<LiveResultPresenterBase>()->Data()->LiveStartInfo));
        EXPECT_FALSE(DeepLinkManager::Enabled()) << "links must be disabled, because one would lead out of the room";
    }

    fs::path _note;
    const Server::ServerProcess& _server;
};

class TwoInOneRoomTest : public testing::Test {
protected:
    // Starts a player in a child process. That is safe, because this process never runs the engine, and so has no other
    // threads, which would be missing in the child.
    pid_t Start(const std::string& name, void (Musician::*evening)())
    {
        const fs::path dataFolder = _folder.Path() / name;
        create_directories(dataFolder);
        copy_file(_folder.Path() / "roots.pem", dataFolder / "roots.pem");

        std::fflush(nullptr);
        const pid_t child = fork();
        if (child != 0)
            return child;
        Places::SetDataFolder(dataFolder);
        InitServer::SetAddress(_server.Address());
        try {
            (Musician(_folder.Path() / "note", _server).*evening)();
        } catch (const std::exception& error) {
            ADD_FAILURE() << error.what();
        }
        std::fflush(nullptr);
        _exit(HasFailure() ? 1 : 0);
    }

    static int StatusOf(pid_t child)
    {
        int status = -1;
        waitpid(child, &status, 0);
        return status;
    }

    TemporaryFolder _folder;
    // The option Developer stays off. With it, the server would take the time of each call from the client. The clocks
    // of the two players drift apart, so the guest could seem to have joined first, and would own the room.
    Server::ServerProcess _server{
        {.DataFolder = _folder.Path(), .Resources = Orvel::AssetManagement::PublishedRevision::TestFolder()}};
};

TEST_F(TwoInOneRoomTest, AGuestJoinsByKeyAndPlaysWithTheOwner)
{
    _server.Command("clock " + Engine::EngineTest::StartDate().AddHours(8).ToString("yyyy-MM-dd HH:mm"));
    _server.Command("hurry 4");
    const pid_t owner = Start("first", &Musician::OpenARoom);
    const pid_t guest = Start("second", &Musician::ComeByItsKey);
    EXPECT_EQ(StatusOf(owner), 0);
    EXPECT_EQ(StatusOf(guest), 0);
}

} // namespace
