#include "assets/testing/LocalResources.h"
#include "core/Places.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/scene/Scenes.h"
#include "features/club/screen/ClubPresenter.h"
#include "features/medley/booth/MedleyEditListPopup.h"
#include "features/medley/booth/MedleyEditListView.h"
#include "features/medley/booth/SetlistSharePopup.h"
#include "master/music/MusicMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"
#include "shared/api/IDJBoothService.h"
#include "ui/input/InputField.h"

namespace {

using namespace Shared::Services;

class DJBoothTest : public ScreenTest {
protected:
    explicit DJBoothTest(Options options = {}) : ScreenTest(std::move(options)) { ChangePlayer("veteran 1"); }

    static void Visit(std::int64_t ownerId)
    {
        Open("Home");
        Await(ClubPresenter::VisitAsync(ownerId));
        Rest();
    }

    static std::vector<DJBoothMedley> Stored()
    {
        return Await(ApiClient::Create<IDJBoothService>().GetUserClubAsync(1)).Medleys;
    }

    static Ref<MedleyEditListCell> Row(int index)
    {
        const auto rows = FindEverywhere<MedleyEditListCell>();
        return *std::ranges::find(rows, index, [](const auto& row) { return row->ID; });
    }
    static void PressInRow(int row, std::string_view button)
    {
        const auto branch = Row(row)->GetNode()->Branch(ActiveOnly);
        Tap(*std::ranges::find(branch, button, [](const auto& node) { return node->Name(); }));
        Rest();
    }

    static std::string ShownTitle() { return Named("setlistName")->Get<InputField>()->Text(); }
};

TEST_F(DJBoothTest, RenamingASwappedSetListDoesNotRenameTheOther)
{
    Open("Club");
    EXPECT_EQ(ShownTitle(), "九十九階");
    Press("setlists");
    AwaitText("曲目列表編輯");
    Rest();
    Press("交換順序");
    _server.Command("fail SwapSetlistAsync 121");
    PressInRow(0, "pick");
    PressInRow(1, "pick");
    Acknowledge("還沒有達成條件。");
    ExpectError("121");
    PressInRow(0, "pick");
    PressInRow(1, "pick");
    Press("完成");
    EXPECT_TRUE(Shows("2/2"));
    Fill(Row(0)->GetNode()->Find<InputField>()->GetNode(), "雨停以後");
    Rest();
    PressInRow(1, "open");

    const auto stored = Stored();
    EXPECT_EQ(std::tuple(stored[0].SetlistId, stored[0].Title, stored[0].IsActive), std::tuple(2, "雨停以後", true));
    EXPECT_EQ(std::tuple(stored[1].SetlistId, stored[1].Title, stored[1].IsActive), std::tuple(1, "九十九階", false));
    Press("關閉");
    Rest();
    EXPECT_EQ(ShownTitle(), "雨停以後");
}

TEST_F(DJBoothTest, ARefusedTitleIsReplacedByTheOldTitle)
{
    Open("Club");
    _server.Command("fail SetMedleyTitleAsync 203");
    Fill(Named("setlistName"), "雨停以後");
    AwaitText("包含不能使用的文字");
    EXPECT_EQ(ShownTitle(), "九十九階");
}

TEST_F(DJBoothTest, PressingAButtonWhileTypingATitleSavesTheTitle)
{
    const auto typeAndPress = [](Ref<InputField> title, std::string text, std::string_view button) {
        Tap(title);
        TypeText(text);
        Press(button);
    };
    Open("Club");
    const Ref<InputField> title = Named("setlistName")->Get<InputField>();
    _server.Command("delay SetMedleyTitleAsync 1");
    typeAndPress(title, "一", "setlists");
    AwaitText("曲目列表編輯");
    Rest();
    EXPECT_EQ(Row(0)->GetNode()->Find<InputField>()->Text(), Stored()[0].Title);

    _server.Command("delay SetMedleyTitleAsync 1");
    typeAndPress(Row(0)->GetNode()->Find<InputField>(), "二", "關閉");
    Rest(2);
    EXPECT_EQ(ShownTitle(), Stored()[0].Title);

    _server.Command("fail SetMedleyTitleAsync 203");
    typeAndPress(title, "三", "playSetlist");
    Acknowledge("包含不能使用的文字");
    _server.Command("delay SetMedleyTitleAsync 1");
    typeAndPress(title, "四", "playSetlist");
    AwaitScreen("MedleyDifficultySelect");
    Press("決定");
    Press("否");
    AwaitScreen("LiveDeckSelect");
    EXPECT_TRUE(Shows(Stored()[0].Title));
}

TEST_F(DJBoothTest, TheQuestionBeforeClearingASetListShowsTheTitleJustTyped)
{
    Open("Club");
    Press("setlists");
    AwaitText("曲目列表編輯");
    Rest();
    PressInRow(1, "open");
    Tap(Row(1)->GetNode()->Find<InputField>());
    TypeText("雨");
    PressInRow(1, "clear");
    AwaitText("清除<noparse>停電的時候雨");
}

TEST_F(DJBoothTest, ReplacingASetListRequiresConfirmation)
{
    const std::vector<int> played = Stored()[0].MusicIds, former = Stored()[1].MusicIds;
    Await(ApiClient::Create<IDJBoothService>().SetMedleyMusicAsync(Stored()[2].SetlistId, former));
    Open("StockList");
    MedleyEditListPopup::OpenToSaveAsync(played).Forget();
    AwaitText("曲目列表儲存");
    Rest();
    Drag(CenterOf(Row(1)), {0, 300});
    for (const auto& [answer, kept] : {std::pair("取消", former), {"OK", played}}) {
        PressInRow(2, "save");
        Press(answer);
        Rest();
        EXPECT_EQ(Stored()[2].MusicIds, kept) << answer;
    }
}

TEST_F(DJBoothTest, ATitleTypedWhileAnotherIsBeingSavedIsSavedToo)
{
    Open("Club");
    Press("setlists");
    AwaitText("曲目列表編輯");
    Rest();
    const std::string former = Stored()[1].Title;
    _server.Command("delay SetMedleyTitleAsync 1");
    for (const int row : {0, 1}) {
        Tap(Row(row)->GetNode()->Find<InputField>());
        TypeText("雨");
    }
    Rest(2);
    PressKey(Key::Enter);
    Rest(2);
    EXPECT_NE(Stored()[1].Title, former);
}

TEST_F(DJBoothTest, PublishingASetListRequiresOwningItsSongs)
{
    Open("Club");
    Press("setlists");
    AwaitText("曲目列表編輯");
    Rest();
    ASSERT_FALSE(std::ranges::all_of(Stored()[1].GetMusics(), Player::IsOwnedMusic));
    PressInRow(1, "open");
    EXPECT_FALSE(Stored()[1].IsActive);
    PressInRow(1, "open");
    EXPECT_TRUE(Shows("包含未持有的樂曲，所以無法公開。"));
    EXPECT_FALSE(Stored()[1].IsActive);
}

TEST_F(DJBoothTest, TheSetListPopupReopensAfterChoosingSongs)
{
    Visit(1);
    Press("setlists");
    AwaitText("曲目列表編輯");
    Rest();
    Drag(CenterOf(Row(1)), {0, 300});
    PressInRow(2, "songs");
    AwaitScreen("DJBoothMedleyEdit");
    Press("Auto MIX");
    Press("OK");
    Settle();
    LeaveAndComeBack();
    _server.Command("fail SetMedleyMusicAsync 124");
    Press("決定");
    Acknowledge("現在不是開放期間。");
    ExpectError("124");
    Press("決定");
    AwaitScreen("Club");
    AwaitText("曲目列表編輯");
    EXPECT_TRUE(Stored()[2].IsValidMedley());
    Rest();
    PressInRow(2, "play");
    AwaitScreen("MedleyDifficultySelect");
}

TEST_F(DJBoothTest, ASetListIsSharedAsAPicture)
{
    Open("Club");
    Press("shareSetlist");
    _server.Command("fail ProcessMissionAsync 125");
    Press("shareNow");
    StepUntil([] { return std::filesystem::exists(Places::Persistent() / "setlist.png"); });
    Rest();
    EXPECT_FALSE(Shows("曲目列表分享") || Shows("確認"))
        << "an error of the missions must not show a message while the player shares a picture";
    ExpectError("125");
}

struct CoverResources {
    TestResources Resources;
};

class SlowCoverTest : protected CoverResources, public DJBoothTest {
protected:
    SlowCoverTest() : DJBoothTest({.Resources = Resources.Folder()}) {}
};

TEST_F(SlowCoverTest, PressingShareTwiceOpensOnlyOnePopup)
{
    const std::string cover = MusicMaster::Get(Stored()[0].MusicIds[0])->JacketPath(false);
    Resources.Publish({{cover, LocalResources::Png(4, 4)}});
    _server.Command("file music_jacket slow 3");
    Open("Club");
    for (int press = 0; press < 2; ++press) {
        Tap(Named("shareSetlist"));
        StepSeconds(0.5f);
    }
    StepSeconds(5);
    EXPECT_EQ(FindEverywhere<SetlistSharePopup>().size(), 1u);
}

TEST_F(SlowCoverTest, AMessageAppearsIfTheCoversDoNotLoad)
{
    const std::string cover = MusicMaster::Get(Stored()[0].MusicIds[0])->JacketPath(false);
    Resources.Publish({{cover, LocalResources::Png(4, 4)}});
    _server.Command("file music_jacket slow 60");
    Open("Club");
    Tap(Named("shareSetlist"));
    AwaitText("下載還沒有完成，請再試一次。", 11);
    ExpectError("were not loaded in time");
    GoBackTo("Home");
}

TEST_F(DJBoothTest, ASetListWithRemovedSongsCannotBePlayed)
{
    constexpr std::int64_t Neighbour = 1'000'000'003;
    for (const auto& [owner, button] : {std::pair(1L, "shareSetlist"), std::pair(Neighbour, "playSetlist")}) {
        Visit(owner);
        EditTable<MusicMaster>([](auto& songs) { songs.clear(); });
        Press(button);
        EXPECT_FALSE(Named(button)->Get<Button>()->IsInteractable());
        UsePackedTables();
    }
}

TEST_F(DJBoothTest, AVisitorCannotPlayWithoutAPublicSetList)
{
    constexpr std::int64_t Baker = 1'000'000'002;
    Visit(Baker);
    EXPECT_TRUE(Shows("沒有公開的曲目列表。"));
    EXPECT_FALSE(Named("playSetlist")->Get<Button>()->IsInteractable());
}

TEST_F(DJBoothTest, AVisitorCanPlayAPublicSetList)
{
    constexpr std::int64_t Neighbour = 1'000'000'003;
    Visit(Neighbour);
    EXPECT_TRUE(Shows("逆流") && Shows("1/2"));
    EXPECT_FALSE(Named("setlists") || Named("shareSetlist"));
    Press("nextSetlist");
    EXPECT_TRUE(Shows("午睡") && Shows("2/2"));
    Press("playSetlist");
    AwaitScreen("MedleyDifficultySelect");
    EXPECT_TRUE(Named("owner"));
    Press("決定");
    Press("否");
    AwaitScreen("LiveDeckSelect");
    EXPECT_TRUE(Shows("午睡"));
    for (const MusicMaster* song : MusicMaster::GetList())
        TestSounds::InstallSheet(song->MusicFileName(), {{.Id = 0, .LengthMs = 200'000}},
                                 Await(song->GetEncryptKeyAsync()));
    Press("start");
    AwaitScreen("SingleLive", 60);
}

} // namespace
