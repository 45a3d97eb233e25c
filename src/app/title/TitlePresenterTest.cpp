// Tests the way from the title to the home screen with the real server.

#include "app/title/TitlePresenter.h"
#include "app/account/TransferPopup.h"
#include "app/links/DeepLinkManager.h"
#include "app/login/LoginSaveData.h"
#include "app/terms/TermsOfServiceAgreementSaveData.h"
#include "app/title/testing/TitleTest.h"
#include "assets/sound/testing/HeardSounds.h"
#include "core/Files.h"
#include "core/Places.h"
#include "core/RecordTable.h"
#include "engine/app/Application.h"
#include "engine/input/RawInput.h"
#include "engine/movie/Movie.h"
#include "engine/movie/testing/TestMovie.h"
#include "engine/scene/Scenes.h"
#include "engine/services/standins/SilentStandIns.h"
#include "engine/services/standins/ToastStandIn.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/KeyFocus.h"
#include "features/missions/MissionCompletedModule.h"
#include "features/music/MusicSelectSaveData.h"
#include "framework/PerLogin.h"
#include "framework/appbase/Option.h"
#include "framework/scene/SceneManager.h"
#include "master/missions/MissionMaster.h"
#include "net/ApiClient.h"
#include "net/filters/RevisionFollowUp.h"
#include "shared/Player.h"
#include "shared/api/ISystemService.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/resources/ResourceList.h"
#include "ui/input/InputField.h"

namespace {

using Shared::Objects::TutorialPhase;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

// The settings in the format of an earlier version. That version estimated the latency instead of measuring it.
struct EarlierOption : Orvel::SaveData::SaveData<EarlierOption> {
    int Latency = 0;
    bool IsEstimated = false;

    static const RecordTable<EarlierOption>& Describe()
    {
        static const RecordTable<EarlierOption> table{
            "Option", {"Latency", &EarlierOption::Latency}, {"_isEstimated", &EarlierOption::IsEstimated}};
        return table;
    }
};

class TitlePresenterTest : public TitleTest {
protected:
    static void OpenTitle()
    {
        LoadTitle();
        SkipOpening();
    }

    // Lets new accounts start with the tutorial. Without this call, they start on the home screen.
    void KeepTutorial() { _server.Command("newcomers Start"); }

    static void PressAfter(std::string_view text, std::string_view button)
    {
        StepUntil([text] { return Shows(text); });
        Press(button);
    }

    static void WaitForNameForm()
    {
        StepUntil([] { return Shows("邊下載遊戲嗎") || Shows("名牌"); });
        if (!Shows("名牌"))
            Press("之後");
        StepUntil([] { return Shows("名牌"); });
        Settle();
    }

    static void SubmitName(std::string name)
    {
        WaitForNameForm();
        Fill(FindFirst<InputField>()->GetTextField(), std::move(name));
        Press("確認");
    }

    static bool CanStart() { return Named("start")->Get<Button>()->IsInteractable() && CanReach(Named("start")); }

    // Expects an error in the log. It is not enough that the player has seen a message.
    void ExpectFailureIsLogged()
    {
        StepSeconds(1);
        EXPECT_THAT(TakeErrors(), testing::Not(IsEmpty()));
    }
};

TEST_F(TitlePresenterTest, AFirstStartAsksForConsentAndNameAndLeadsToASong)
{
    HeardSounds sounds;
    AnnouncedDownloadSize = 1 << 20;
    _resources.Publish({{"plain/se/large", Bytes(2 << 20)}, {"plain/later", Bytes(2 << 20)}});
    KeepTutorial();
    OpenTitle();
    EXPECT_FALSE(Shows("Player ID"));

    Press("start");
    EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::Start));
    Press("consent");
    EXPECT_THAT(SocialNetworkStandIn::Instance().Requests(), IsEmpty());
    Press("同意");
    PressAfter("下載容量", "確定");
    SubmitName("阿電");
    PlayToFirstSong();

    EXPECT_TRUE(RevisionManager::Instance()->DownloadedItems().contains("plain/se/large"));
    EXPECT_FALSE(RevisionManager::Instance()->DownloadedItems().contains("plain/later"));
    EXPECT_THAT(InstallAttributionStandIn::Instance().Requests(), ElementsAre("Initialize", "Start"));
    EXPECT_THAT(SocialNetworkStandIn::Instance().Requests(), Contains("ReportActivation"));
    EXPECT_FALSE(Named("start") || SceneManager::CanBack());
    Await(Player::InitializeAsync());
    EXPECT_EQ(Player::Data->Profile->Nickname, "阿電");
    EXPECT_EQ(Player::Data->TutorialPhase, TutorialPhase::FinishNameInput);
}

TEST_F(TitlePresenterTest, AReturningPlayerReachesHomeWithOnePress)
{
    LoadTitle();
    PlayToHome();
    StepUntil(DeepLinkManager::Enabled);
    ReturnToTitle();
    SkipOpening();
    EXPECT_TRUE(Labelled("Player ID:" + *Player::Data->Profile->PlayerId));
    EXPECT_FALSE(DeepLinkManager::Enabled());

    Press("start");
    Named("start")->Get<Button>()->OnClick.Invoke(); // as if a second finger pressed the title too
    StepUntil([] { return IsOpen("Home"); });
    EXPECT_EQ(CountCalls("InitializeAsync"), 2);
    EXPECT_EQ(CountCalls("CreateUserAndLoginAsync"), 1);
    EXPECT_EQ(CountCalls("LoginAsync"), 1);
}

TEST_F(TitlePresenterTest, MissionsCompletedByTheLoginAreShownAtHome)
{
    LoadTitle();
    PlayToHome();
    ReturnToTitle();
    SkipOpening();
    _server.Command("fail GetFullUserInfoAsync 2");
    Press("start");
    StepUntil([this] { return CountCalls("LoginAsync") > 0; });
    MissionCompletedModule::Play({MissionDetailMaster::First()->Id}, {});
    PressAfter("伺服器發生錯誤", "OK");
    ExpectFailureIsLogged();
    Press("start");
    StepUntil([] { return bool(Named("MissionCompletedModule")); });
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Home");
}

TEST_F(TitlePresenterTest, EachLoginLoadsTheAccountsOwnLivePass)
{
    LoadTitle();
    PlayToHome();
    _server.Command("subscribe 1 99");
    ReturnToTitle();
    SkipOpening();
    Press("start");
    StepUntil([] { return IsOpen("Home"); });
    EXPECT_TRUE(Player::LivePassExpireAt);

    ReturnToTitle();
    LoginSaveData::Instance().UpdateToken("");
    PlayToHome();
    EXPECT_FALSE(Player::LivePassExpireAt);
}

TEST_F(TitlePresenterTest, TheGameStartsOnlyAfterTheTermsAreAccepted)
{
    KeepTutorial();
    OpenTitle();
    Press("start");
    Press("consent");
    Press("consent");
    Tap(Labelled("同意"));
    PressBackKey();
    StepUntil(CanStart);
    EXPECT_FALSE(TermsOfServiceAgreementSaveData::IsExist());
    EXPECT_EQ(CountCalls("CreateUserAndLoginAsync"), 0);

    Press("start");
    Press("consent");
    Press("同意");
    WaitForNameForm();
    EXPECT_TRUE(TermsOfServiceAgreementSaveData::Load().IsAgree);
}

TEST_F(TitlePresenterTest, TermsAndPrivacyPolicyAreReadableBeforeLogin)
{
    _resources.Publish({{"ondemand/documents/terms_of_service.txt", ToBytes("第一條")},
                        {"ondemand/documents/privacy_policy.txt", ToBytes("不外流")}});
    OpenTitle();
    Press("start");
    for (const auto& [offset, text] : {std::pair(-150.0f, "第一條"), std::pair(150.0f, "不外流")}) {
        StepUntil([] { return Named("documents") && CanReach(Named("documents")); });
        TapAt(CenterOf(Named("documents")) + Vector2{offset, 0});
        PressAfter(text, "關閉");
    }
    EXPECT_EQ(CountCalls("PingAsync"), 1);
    EXPECT_TRUE(Labelled("隱私權條款"));
}

TEST_F(TitlePresenterTest, ARefusedNameIsExplainedAndAskedForAgain)
{
    KeepTutorial();
    AcceptTerms();
    OpenTitle();
    Press("start");
    SubmitName("一二三四五六七八九十百");
    PressAfter("1個字到10個字為止", "OK");
    SubmitName("管理員");
    PressAfter("包含不能使用的文字", "OK");
    EXPECT_EQ(Player::Data->TutorialPhase, TutorialPhase::Start);

    // The server has already chosen a name for the new account. It must also be accepted if the player does not change
    // it.
    SubmitName(Player::Data->Profile->Nickname);
    PlayToFirstSong();
    EXPECT_EQ(CountCalls("EditNicknameAsync"), 3);
}

TEST_F(TitlePresenterTest, PressingStartRetriesAFailedConnection)
{
    _server.Command("fail InitializeAsync 2");
    OpenTitle();
    ExpectFailureIsLogged();
    EXPECT_FALSE(Shows("OK")) << "no message must appear before the player has pressed anything";
    PlayToHome();
    EXPECT_EQ(CountCalls("InitializeAsync"), 2);
}

TEST_F(TitlePresenterTest, AnUnreachableServerOffersRetryOrReturnToTitle)
{
    _server.Command("fail InitializeAsync 14");
    LoadTitle();
    Press(GetText(CommonTextType::ReturnToTitle));
    _server.Command("fail InitializeAsync 14");
    StepUntil([] { return IsOpen("Title"); });
    ExpectFailureIsLogged();

    Press(GetText(CommonTextType::Retry));
    PlayToHome();
    EXPECT_EQ(CountCalls("InitializeAsync"), 3);
}

TEST_F(TitlePresenterTest, ThePlayerCanRetryAFailedLogin)
{
    AcceptTerms();
    OpenTitle();
    for (const char* method : {"CreateUserAndLoginAsync", "GetFullUserInfoAsync"}) {
        _server.Command(fmt::format("fail {} 2", method));
        Press("start");
        PressAfter("發生伺服器error", "OK");
        ExpectFailureIsLogged();
        EXPECT_TRUE(CanStart()) << method;
    }
    PlayToHome();
    EXPECT_THAT(_server.Command("players"), testing::Not(testing::HasSubstr("\n2")));
}

TEST_F(TitlePresenterTest, ADamagedLoginRecordShowsAMessageAndIsNotOverwritten)
{
    AcceptTerms();
    Preferences::Set(LoginSaveData::SaveDataKey(), "torn");
    OpenTitle();
    Press("start");
    PressAfter("無法讀取", "關閉");
    ExpectFailureIsLogged();
    EXPECT_TRUE(CanStart());
    EXPECT_EQ(Preferences::Get(LoginSaveData::SaveDataKey()), "torn");
}

TEST_F(TitlePresenterTest, ThePlayerCanReplaceADamagedLoginRecord)
{
    AcceptTerms();
    Preferences::Set(LoginSaveData::SaveDataKey(), "torn");
    Preferences::Flush();
    OpenTitle();
    Press("start");
    PressAfter("無法讀取", "改用新的存檔");
    ExpectFailureIsLogged();
    PressAfter("存檔已損毀", "重新開始");
    PlayToHome();
    EXPECT_THAT(*ReadTextFile(Places::Data() / "preferences.damaged"), testing::HasSubstr("torn"));
}

TEST_F(TitlePresenterTest, TheTitleOffersATransferWhenPreferencesAreDamaged)
{
    WriteTextFile(Places::PreferencesFile(), "rubbish");
    Preferences::Reload();
    LoadTitle();
    SkipOpening();
    PressAfter("存檔已損毀", "輸入引繼碼");
    StepUntil([] { return bool(FindFirst<TransferPopup>()); });
    EXPECT_EQ(ReadTextFile(Places::Data() / "preferences.damaged"), "rubbish");
}

TEST_F(TitlePresenterTest, TheTransferPopupDoesNotOpenIfTransfersAreUnavailable)
{
    WriteTextFile(Places::PreferencesFile(), "rubbish");
    Preferences::Reload();
    LoadTitle();
    SkipOpening();
    _server.Command("fail GetRedirectUrlAsync 124");
    PressAfter("存檔已損毀", "輸入引繼碼");
    PressAfter("現在不是開放期間。", "OK");
    ExpectError("124");
    EXPECT_FALSE(FindFirst<TransferPopup>());
}

TEST_F(TitlePresenterTest, ANewPlayerCanReachTheFirstSongUsingOnlyTheKeyboard)
{
    KeepTutorial();
    LoadTitle();
    for (int strokes = 0; strokes < 80 && !IsOpen(FirstSong); ++strokes) {
        // The text field for the name gets the focus by itself.
        if (KeyFocus::Current().As<TextField>() && KeyFocus::Current().As<TextField>()->HasFocus())
            RawInput::TextTyped("阿鍵");
        StepSeconds(0.1f);
        if (IsOpen(FirstSong))
            break;
        PressKey(Key::Enter);
        StepSeconds(0.6f);
    }
    ASSERT_TRUE(IsOpen(FirstSong));
    EXPECT_EQ(Player::Data->Profile->Nickname, "阿鍵");
}

TEST_F(TitlePresenterTest, AFailedDownloadIsReportedAndRetriedAutomatically)
{
    _server.Command("file ResourceList missing");
    _server.Command("file CardMaster cut");
    LoadTitle();
    PlayToHome();
    TakeErrors();
    EXPECT_THAT(ToastStandIn::Instance().Requests(), Contains(testing::HasSubstr("自動重試")));
    EXPECT_TRUE(RevisionManager::Instance()->DownloadedItems().contains("Master/CardMaster.msgpack"));
}

TEST_F(TitlePresenterTest, CancellingADownloadDoesNotSuggestClearingTheCache)
{
    AcceptTerms();
    const auto revision = _resources.Publish({{"Master/Late.msgpack", Bytes(100)}});
    std::filesystem::remove(revision.Folder() / Orvel::AssetManagement::ToEncryptedPath("Master/Late.msgpack"));
    AnnouncedDownloadSize = 1;
    OpenTitle();
    Press("start");
    PressAfter("下載容量", "確定");
    Press("中斷");
    ExpectFailureIsLogged();
    EXPECT_THAT(ToastStandIn::Instance().Requests(), ElementsAre(testing::HasSubstr("再敲一次")));
}

TEST_F(TitlePresenterTest, AFirstStartCanBeRetriedAfterFailedDownloads)
{
    AcceptTerms();
    OpenTitle();
    for (int attempt = 0; attempt < 20; ++attempt)
        _server.Command("file ResourceList missing");
    Press("start");
    StepUntil([] { return Shows("再敲一次"); });
    ExpectFailureIsLogged();
    _server.Command("mend");
    PlayToHome();
}

TEST_F(TitlePresenterTest, AnUnreadableFileListDoesNotSuggestClearingTheCache)
{
    AcceptTerms();
    WriteTextFile(_resources.Publish({}).Folder() / (RevisionManager::FileName + ".enc"), "rubbish");
    OpenTitle();
    Press("start");
    StepUntil([] { return !ToastStandIn::Instance().Requests().empty(); });
    EXPECT_THAT(ToastStandIn::Instance().Requests(), ElementsAre(testing::HasSubstr("稍後再試")));
    TakeErrors();
}

TEST_F(TitlePresenterTest, ServerMaintenanceReturnsThePlayerToTheTitle)
{
    LoadTitle();
    PlayToHome();
    StepUntil(DeepLinkManager::Enabled);
    PerLogin<bool> isNoted;
    *isNoted = true;
    _server.Command("fail PingAsync 106 水位維修中");
    const auto ping = ApiClient::Create<Shared::Services::ISystemService>().PingAsync();
    PressAfter("水位維修中", GetText(CommonTextType::ReturnToTitle));
    EXPECT_THROW(Await(ping), RpcError);
    StepUntil([] { return IsOpen("Title"); });
    EXPECT_FALSE(*isNoted) << "data of the last login must be cleared, because another player may log in next";
    PlayToHome();
}

TEST_F(TitlePresenterTest, TheNameFormReappearsAfterReturningToTheTitle)
{
    KeepTutorial();
    AcceptTerms();
    OpenTitle();
    Press("start");
    _server.Command("fail EditNicknameAsync 13");
    SubmitName("阿電");
    Press(GetText(CommonTextType::ReturnToTitle));
    StepUntil([] { return IsOpen("Title"); });
    SkipOpening();
    EXPECT_TRUE(IsOpen("Title"));
    EXPECT_FALSE(Named("page"));

    Press("start");
    WaitForNameForm();
}

TEST_F(TitlePresenterTest, TheTitleReappearsWhenTheNextScreenFails)
{
    _server.Command("newcomers StartClub");
    _server.Command("fail GetUserClubAsync 2");
    AcceptTerms();
    OpenTitle();
    Press("start");
    PressAfter("伺服器發生錯誤", "OK");
    StepUntil([] { return IsOpen("Title"); });
    ExpectFailureIsLogged();
    SkipOpening();
    Press("start");
    StepUntil([] { return IsOpen("Club"); });
}

TEST_F(TitlePresenterTest, AnUnreadableTableSuggestsClearingTheCache)
{
    LoadTitle();
    PlayToHome();
    ReturnToTitle();
    SkipOpening();
    resize_file(Places::Persistent() / "Master/CharacterMaster.msgpack.enc", 20);
    Orvel::AssetManagement::MasterLoader::ClearCacheAll();

    Press("start");
    StepUntil([] { return !ToastStandIn::Instance().Requests().empty(); });
    EXPECT_THAT(ToastStandIn::Instance().Requests(), ElementsAre(testing::HasSubstr("清除暫存")));
    StepUntil([] { return IsOpen("Title"); });
    EXPECT_THAT(TakeErrors(), testing::Not(IsEmpty()));
}

TEST_F(TitlePresenterTest, NothingIsSentToTheSocialNetworkBeforeThePlayerConsents)
{
    const auto leaveAndReturn = [] {
        for (const bool isPaused : {true, false}) {
            Application::ReportPaused(isPaused);
            StepSeconds(1);
        }
    };
    LoadTitle();
    leaveAndReturn();
    EXPECT_THAT(SocialNetworkStandIn::Instance().Requests(), IsEmpty());

    AcceptTerms();
    leaveAndReturn();
    EXPECT_THAT(SocialNetworkStandIn::Instance().Requests(), Contains("ReportActivation"));
}

TEST_F(TitlePresenterTest, TheOpeningMovieCanBeReplayed)
{
    const auto movie = Places::Temporary() / "movie";
    WriteTestMovie(movie);
    _resources.Publish({{TitlePresenter::OPMovie, ReadFile(movie)}});
    OpenTitle();

    Press("movie");
    PressAfter("要播放OP影片嗎？", "播放");
    StepUntil([] { return FindFirst<Movie>() && FindFirst<Movie>()->Status() == MovieStatus::Playing; });
    EXPECT_FALSE(CanStart());
    StepUntil(CanStart);
    Step(2);
    EXPECT_FALSE(DeepLinkManager::Enabled());
}

// The diamond shop disables shared links, and enables them again when it closes, even if the title screen opens next.
// Nevertheless, a link that arrives on the title screen must wait for the login.
TEST_F(TitlePresenterTest, ALinkReceivedOnTheTitleScreenWaitsForTheLogin)
{
    LoadTitle();
    PlayToHome();
    StepUntil(DeepLinkManager::Enabled);
    Await(SceneManager::LoadSceneAsync("DiamondShop"));
    ReturnToTitle();
    SkipOpening();

    using enum DeepLinkManager::DeepLinkTarget;
    Application::ReportLink("r2vx://open?" + DeepLinkManager::CreateQueryString(Club, ""));
    StepSeconds(1);
    EXPECT_FALSE(Shows("要去"));
    PlayToHome();
    StepUntil([] { return Shows("要去"); });
}

TEST_F(TitlePresenterTest, AnEstimatedLatencyFromAnOldVersionIsDiscarded)
{
    EarlierOption{.Latency = 120, .IsEstimated = true}.Save();
    const std::string notice = GetText(CommonTextType::OptionMigrationLatencyAttention);
    OpenTitle();
    Press("前往音效延遲調整");
    PressAll({"muchLess", "取消", "前往音效延遲調整", "muchMore", "more", "OK"});
    PressAfter("音效延遲調整設定為 +6.0 。\n" + notice, "OK");
    EXPECT_EQ(Option::Current().Latency, 60);
    EXPECT_EQ(EarlierOption::Load().Latency, 60);
    EXPECT_FALSE(EarlierOption::Load().IsEstimated);
}

TEST_F(TitlePresenterTest, ClearingTheCacheKeepsTheAccount)
{
    const std::string table = "Master/CardMaster.msgpack";
    LoadTitle();
    PlayToHome();
    MusicSelectSaveData().Save();
    ReturnToTitle();
    SkipOpening();

    Press("clear");
    Press("取消");
    Press("clear");
    EXPECT_TRUE(RevisionManager::Instance()->DownloadedItems().contains(table));
    Press("OK");
    StepUntil([&] { return !RevisionManager::Instance()->DownloadedItems().contains(table); });
    EXPECT_FALSE(MusicSelectSaveData::IsExist());

    PlayToHome();
    EXPECT_TRUE(RevisionManager::Instance()->DownloadedItems().contains(table));
    EXPECT_EQ(CountCalls("CreateUserAndLoginAsync"), 1);
}

TEST_F(TitlePresenterTest, ReturningToTheTitleDeletesDownloadedStoryVoices)
{
    const std::string voice = "plain/adv/ondemand/voice/a.acb", other = "plain/adv/ondemand/voice/keep/a.acb";
    _resources.Publish({{voice, Bytes(1)}, {other, Bytes(1)}});
    LoadTitle();
    PlayToHome();
    for (const std::string& path : {voice, other})
        ASSERT_TRUE(Await(RevisionManager::Instance()->DownloadAsync(path)));

    ReturnToTitle();
    SkipOpening();
    EXPECT_FALSE(RevisionManager::Instance()->DownloadedItems().contains(voice));
    EXPECT_TRUE(RevisionManager::Instance()->DownloadedItems().contains(other));
}

TEST_F(TitlePresenterTest, TheBackKeyAsksBeforeItQuits)
{
    LoadTitle();
    PressBackKey();
    PressAfter("是否要退出APP？", "取消");
    PressBackKey();
    EXPECT_FALSE(Application::IsQuitting());
    Press("OK");
    StepUntil(Application::IsQuitting);
}

} // namespace
