// These tests run the real program, from its command line to its exit code.

#include "app/login/LoginSaveData.h"
#include "core/Files.h"
#include "core/Installation.h"
#include "core/Places.h"
#include "framework/appbase/TipsSaveData.h"
#include "master/profile/ProfileMasters.h"
#include "shared/resources/testing/TestResources.h"

#include <csignal>
#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <thread>

namespace {

namespace fs = std::filesystem;

class GameRunTest : public testing::Test {
protected:
    GameRunTest()
    {
        // The title shows the card that this table names. The pictures of cards are rendered only for ./play, so the
        // table stays empty here.
        _resources.PublishTable<TitleDisplayMaster>({});
        _resources.Publish({{"plain/large", Bytes(2 << 20, 7)}});
    }

    pid_t Start(std::vector<std::string> options) const
    {
        options.insert(options.begin(),
                       {BuildFolder() / "bin/yeli", "--data", Data(), "--resources", _resources.Folder()});
        std::vector<char*> arguments;
        for (std::string& option : options)
            arguments.push_back(option.data());
        arguments.push_back(nullptr);

        posix_spawn_file_actions_t files;
        posix_spawn_file_actions_init(&files);
        posix_spawn_file_actions_addopen(&files, STDERR_FILENO, LogFile().c_str(), O_WRONLY | O_CREAT | O_TRUNC, 0600);
        pid_t game = 0;
        const int error = posix_spawn(&game, arguments.front(), &files, nullptr, arguments.data(), environ);
        posix_spawn_file_actions_destroy(&files);
        if (error)
            throw std::system_error(error, std::generic_category(), "The game cannot be started");
        return game;
    }

    void ExpectReachesHome() const
    {
        int status = -1;
        waitpid(Start({"--skip-tutorial", "--until", "Home"}), &status, 0);
        EXPECT_EQ(status, 0) << ReadTextFile(LogFile()).value_or("");
        EXPECT_TRUE(ReadFile(Data() / "persistent/plain/large") == Bytes(2 << 20, 7));
    }

    fs::path Data() const { return _folder.Path() / "data"; }
    fs::path LogFile() const { return _folder.Path() / "log"; }

    TemporaryFolder _folder;
    TestResources _resources;
};

TEST_F(GameRunTest, TheSecondSessionDownloadsNothing)
{
    const fs::path table = Data() / "persistent/Master/CardMaster.msgpack.enc";
    ExpectReachesHome();
    const auto downloadedAt = last_write_time(table);
    ExpectReachesHome();
    EXPECT_EQ(last_write_time(table), downloadedAt);
}

TEST_F(GameRunTest, ATableThatTheDiskCannotReadIsFetchedAgain)
{
    const fs::path table = Data() / "persistent/Master/CardMaster.msgpack.enc";
    ExpectReachesHome();
    remove(table);
    create_directory(table);
    ExpectReachesHome();
    EXPECT_TRUE(is_regular_file(table));
}

TEST_F(GameRunTest, SwitchingToAnOlderRevisionReplacesOnlyChangedFiles)
{
    const fs::path kept = Data() / "persistent/Master/CardMaster.msgpack.enc";
    const auto here = _resources.Publish({{"plain/story", Bytes(5)}});
    _resources.Publish({{"plain/story", Bytes(6)}});
    ExpectReachesHome();
    const auto downloadedAt = last_write_time(kept);

    here.MakeCurrent();
    ExpectReachesHome();
    EXPECT_EQ(ReadFile(Data() / "persistent/plain/story"), Bytes(5));
    EXPECT_EQ(last_write_time(kept), downloadedAt);
}

TEST_F(GameRunTest, DataEncryptedWithOtherKeysIsReportedAndKept)
{
    Orvel::SaveData::SaveDataManager::SetCipher("AAECAwQFBgcICQoLDA0ODw==");
    TipsSaveData().Save();
    LoginSaveData::Instance().Save();
    create_directories(Data());
    copy(Places::PreferencesFile(), Data());

    int status = 0;
    waitpid(Start({"--until", "Home"}), &status, 0);
    EXPECT_EQ(WEXITSTATUS(status), 2);
    EXPECT_THAT(*ReadTextFile(LogFile()), testing::HasSubstr(ContentFolder().parent_path() / ".keys"));
    EXPECT_EQ(ReadFile(Data() / "preferences"), ReadFile(Places::PreferencesFile()));
    EXPECT_FALSE(exists(Data() / "server"));
}

TEST_F(GameRunTest, TheErrorForMissingContentNamesTheBuildTarget)
{
    int status = 0;
    waitpid(Start({"--resources", Data(), "--until", "Home"}), &status, 0);
    EXPECT_EQ(WEXITSTATUS(status), 2);
    EXPECT_THAT(*ReadTextFile(LogFile()), testing::HasSubstr("play-content"));
}

TEST_F(GameRunTest, AStoryThatDoesNotExistIsAnError)
{
    int status = 0;
    waitpid(Start({"--episode", "sce_1000119999", "--picture", _folder.Path() / "story.png"}), &status, 0);
    EXPECT_EQ(WEXITSTATUS(status), 1);
    EXPECT_THAT(*ReadTextFile(LogFile()), testing::HasSubstr("there is no story sce_1000119999"));
}

// The game is killed at several moments of its first start. The parameter is the file in the data folder whose
// appearance marks the moment.
class KilledGameTest : public GameRunTest, public testing::WithParamInterface<const char*> {};

TEST_P(KilledGameTest, TheNextStartWorks)
{
    const pid_t game = Start({"--skip-tutorial", "--until", "Home", "--linger", "600"});
    while (!exists(Data() / GetParam())) {
        ASSERT_EQ(waitpid(game, nullptr, WNOHANG), 0)
            << "the game has ended before it created the file at which the test kills it";
        std::this_thread::sleep_for(std::chrono::microseconds(200));
    }
    kill(game, SIGKILL);
    waitpid(game, nullptr, 0);
    ExpectReachesHome();
}

INSTANTIATE_TEST_SUITE_P(Moments, KilledGameTest,
                         testing::Values("server/key.pem", "preferences", "persistent/Master/MusicMaster.msgpack.enc",
                                         "persistent/plain/large"));

} // namespace
