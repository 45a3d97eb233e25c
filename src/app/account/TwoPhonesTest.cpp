// Moves an account from one phone to another. Each phone has its own data folder, and the game runs in a new process
// each time it is started. All processes use the same server.

#include "app/account/TransferTabs.h"
#include "app/account/testing/AccountTest.h"
#include "app/login/LoginSaveData.h"
#include "core/Files.h"
#include "core/Places.h"
#include "debug/play/Newcomer.h"
#include "debug/play/SilentLogin.h"
#include "engine/app/Application.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "master/profile/ProfileMasters.h"
#include "net/ApiClient.h"
#include "net/InitServer.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"
#include "shared/resources/testing/TestResources.h"

#include <sys/wait.h>
#include <unistd.h>

namespace {

namespace fs = std::filesystem;

// The player's steps on a phone. Each public method is one session, from the start of the game to its end. A session
// can leave a text for a later session in the file `note`: a transfer code, or the link with which a sign-in page
// returns to the game.
class Phone : public AccountSteps {
public:
    explicit Phone(fs::path note) : _note(std::move(note)) {}
    ~Phone() override { TearDown(); }

    void IssueACode()
    {
        BeginAccount();
        WriteTextFile(_note, IssueCode());
    }

    void RedeemTheCode()
    {
        OpenTitleMenu();
        EnterCode(ReadTextFile(_note).value(), Password);
        AcceptAndLogIn();
    }

    void LinkAnOutsideAccount()
    {
        BeginAccount();
        Press("平台引繼");
        Press("linkTwitter");
        SignInAs("A");
        PressAfter("Twitter連攜完成", "OK");
        WaitFor("連攜中的用戶名: resident_a");
    }

    void SignInToIt()
    {
        BeginSignIn();
        SignInAs("A");
        AcceptAndLogIn();
    }

    void SignInAndQuitMeanwhile()
    {
        BeginSignIn();
        OpenBrowser();
        WriteTextFile(_note, ChooseOnPage("A"));
    }

    void StartByThePagesLink()
    {
        Application::ReportLink(ReadTextFile(_note).value());
        Await(LoadScene("Title"));
        PlayUntil([] { return Shows("因應用程式停止而中斷"); });
        Press("OK");
        AcceptAndLogIn();
    }

    void LearnThatTheDataHasMoved()
    {
        Await(LoadScene("Title"));
        PlayUntil([] { return Shows("紀錄已移到另一台裝置"); });
    }

private:
    void TestBody() override {}

    static void PlayUntil(std::function<bool()> goal)
    {
        Await(std::make_shared<Newcomer>()->PlayUntilAsync(std::move(goal)), 120);
    }

    static void BeginAccount()
    {
        Await(LogInSilentlyAsync());
        Await(ApiClient::Create<Shared::Services::IUserService>().EditNicknameAsync("江茉"));
        OpenPopup("IssueTransferPopup");
    }

    static void OpenTitleMenu()
    {
        Await(LoadScene("Title"));
        PlayUntil([] { return Named("menu") && CanReach(Named("menu")); });
        Press("menu");
    }

    static void BeginSignIn()
    {
        OpenTitleMenu();
        Press("資料繼承");
        Press("平台引繼");
        Press("以 Twitter 帳號登入");
    }

    static void AcceptAndLogIn()
    {
        PressAfter("江茉", "開始引繼");
        PressAfter("重新啟動應用程式", "OK");
        PlayUntil([] { return Player::Data && Player::Data->Profile; });
        EXPECT_EQ(Player::Data->Profile->Nickname, "江茉");
    }

    fs::path _note;
};

class TwoPhonesTest : public testing::Test {
protected:
    TwoPhonesTest()
    {
        // Empties the table TitleDisplayMaster, so that the title screen does not show a card. The pictures of cards
        // are only rendered for ./play, and do not exist in tests.
        _resources.PublishTable<TitleDisplayMaster>({});
    }

    // Runs the session in a child process. Forking is safe, because this process never runs the engine and has no other
    // threads.
    void Start(const std::string& phone, void (Phone::*session)())
    {
        const fs::path dataFolder = _folder.Path() / phone;
        create_directories(dataFolder);
        copy_file(_folder.Path() / "roots.pem", dataFolder / "roots.pem", fs::copy_options::skip_existing);

        std::fflush(nullptr);
        const pid_t child = fork();
        if (child == 0) {
            Places::SetDataFolder(dataFolder);
            InitServer::SetAddress(_server.Address());
            try {
                (Phone(_folder.Path() / "note").*session)();
            } catch (const std::exception& error) {
                ADD_FAILURE() << error.what();
            }
            std::fflush(nullptr);
            _exit(HasFailure() ? 1 : 0);
        }

        int status = 0;
        waitpid(child, &status, 0);
        ASSERT_EQ(status, 0) << "on the " << phone << " phone";
    }

    TemporaryFolder _folder;
    TestResources _resources;
    Server::ServerProcess _server{{.DataFolder = _folder.Path(), .Resources = _resources.Folder(), .Developer = true}};
};

TEST_F(TwoPhonesTest, ATransferCodeMovesTheAccount)
{
    Start("old", &Phone::IssueACode);
    Start("new", &Phone::RedeemTheCode);
    Start("old", &Phone::LearnThatTheDataHasMoved);
}

TEST_F(TwoPhonesTest, SigningInOnANewPhoneMovesTheAccountThere)
{
    TransferTabs::OffersSignIn = true;
    Start("old", &Phone::LinkAnOutsideAccount);
    Start("new", &Phone::SignInToIt);
    Start("old", &Phone::LearnThatTheDataHasMoved);
}

TEST_F(TwoPhonesTest, AnInterruptedSignInResumesAtTheNextStart)
{
    TransferTabs::OffersSignIn = true;
    Start("old", &Phone::LinkAnOutsideAccount);
    Start("new", &Phone::SignInAndQuitMeanwhile);
    Start("new", &Phone::StartByThePagesLink);
}

} // namespace
