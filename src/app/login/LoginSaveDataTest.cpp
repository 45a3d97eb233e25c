#include "app/login/LoginSaveData.h"

#include "core/Files.h"
#include "core/MessagePack.h"
#include "core/Places.h"
#include "features/events/slot/SlotAutoSaveData.h"
#include "features/mileage/NextMileageCheckSaveData.h"
#include "features/music/prepare/LiveDeckSelectSaveData.h"
#include "features/shop/boxes/DailyBoxExpirationSaveData.h"
#include "framework/popup/testing/PopupTest.h"
#include "net/ApiClient.h"
#include "net/filters/RevisionFollowUp.h"
#include "net/testing/TestServer.h"
#include "shared/objects/Club.h"

namespace {

using testing::Each;
using testing::ElementsAre;

class LoginTest : public PopupTest {
protected:
    LoginTest()
    {
        AnnouncedDownloadSize = INT64_MAX; // no download is large enough to be announced to the player
        Await(ApiClient::InitializeAsync());
        _server.TakeCalls();
    }

    static void StoreToken(std::string token)
    {
        LoginSaveData::Instance().UpdateToken(std::move(token));
        LoginSaveData::Instance().Save();
    }

    TestServer _server;
};

TEST_F(LoginTest, OnlyTheFirstLoginCreatesAnAccount)
{
    EXPECT_EQ(LoginSaveData::Instance().TokenIfAny(), std::nullopt);
    Await(LoginSaveData::LoginAsync());
    const std::string token = LoginSaveData::Load().Token();
    EXPECT_NE(token, "");
    EXPECT_EQ(LoginSaveData::Instance().TokenIfAny(), token);
    EXPECT_THAT(_server.Command("players"), testing::HasSubstr(LoginSaveData::Instance().PlayerId()));
    EXPECT_TRUE(Preferences::Has("TG9naW5TYXZlRGF0YQ=="));

    Await(LoginSaveData::LoginAsync());
    EXPECT_EQ(LoginSaveData::Load().Token(), token);
    EXPECT_THAT(_server.TakeCalls(), ElementsAre("ILoginService/CreateUserAndLoginAsync", "ILoginService/LoginAsync"));
}

TEST_F(LoginTest, AnUnknownTokenIsReplacedOnlyWhenThePlayerAgrees)
{
    StoreToken("moved");
    const Task<> refused = LoginSaveData::LoginAsync();
    AwaitText("找不到伺服器的存檔 game.sqlite");
    Press("取消");
    EXPECT_THROW(Await(refused), RpcError);
    EXPECT_EQ(LoginSaveData::Load().Token(), "moved");

    const Task<> agreed = LoginSaveData::LoginAsync();
    Press("OK");
    Await(agreed);
    EXPECT_NE(LoginSaveData::Load().Token(), "moved");

    StoreToken("moved");
    LoginSaveData::LoginAsync().Forget();
    AwaitText("已經引繼檔案到其他裝置");
}

TEST_F(LoginTest, AnUnknownTokenIsRecognisedByTheErrorCodeNotTheMessage)
{
    StoreToken("moved");
    _server.Command("fail LoginAsync 111 token not found");
    LoginSaveData::LoginAsync().Forget();
    AwaitText("已經引繼檔案到其他裝置");
}

TEST_F(LoginTest, AServerErrorDoesNotOfferANewAccount)
{
    StoreToken("mine");
    _server.Command("fail LoginAsync 2");
    EXPECT_THROW(Await(LoginSaveData::LoginAsync()), RpcError);
    EXPECT_THAT(_server.TakeCalls(), ElementsAre("ILoginService/LoginAsync"));
}

TEST_F(LoginTest, LocalDataIsDeletedWhenAnotherPlayerLogsIn)
{
    const auto picture = Places::Persistent() / Shared::Objects::ClubDeck{.DeckId = 2}.ThumbnailFilePath();
    const auto kept = [&picture] {
        return std::array{exists(picture), DailyBoxExpirationSaveData::IsExist(), LiveDeckSelectSaveData::IsExist(),
                          NextMileageCheckSaveData::IsExist(), SlotAutoSaveData::IsExist()};
    };
    Await(LoginSaveData::LoginAsync());
    WriteFile(picture, Bytes(1));
    DailyBoxExpirationSaveData().Save();
    LiveDeckSelectSaveData().Save();
    NextMileageCheckSaveData().Save();
    SlotAutoSaveData().Save();
    Await(LoginSaveData::LoginAsync());
    EXPECT_THAT(kept(), Each(true));

    StoreToken("");
    Await(LoginSaveData::LoginAsync());
    EXPECT_THAT(kept(), Each(false));
}

TEST(LoginSaveData, TheDownloadFilterAcceptsPathsWithAListedPrefix)
{
    const std::tuple<const char*, const char*, bool> cases[] = {{"a/,b/", "a/x", true},
                                                                {"a/,b/", "b/y", true},
                                                                {"a/,b/", "c/a/", false},
                                                                {"a/,", "c/z", true},
                                                                {"", "c", true}};
    for (const auto& [prefixes, path, isAdmitted] : cases)
        EXPECT_EQ(LoginSaveData::ToDownloadFilter(prefixes)(path), isAdmitted) << prefixes << " " << path;
    EXPECT_FALSE(LoginSaveData::ToDownloadFilter(std::nullopt));
}

TEST(LoginSaveData, DownloadedFilesCanBeMovedAsideAndRestored)
{
    const auto folder = Places::Persistent();
    for (const char* path : {"Master/old", "list", "Engine/own"})
        WriteFile(folder / path, Bytes(1));

    LoginSaveData::Instance().SaveResources();
    EXPECT_FALSE(exists(folder / "Master") || exists(folder / "list"));
    WriteFile(folder / "Master/new", Bytes(1));

    LoginSaveData::Instance().RestoreResources();
    for (const char* path : {"list", "Master/new", "Engine/0/Master/old", "Engine/own"})
        EXPECT_TRUE(exists(folder / path)) << path;
}

TEST(ServerInfo, ReadsAllFieldsEvenIfAnEntryStatesTooSmallALength)
{
    MessagePackWriter writer;
    writer.WriteArrayHeader(2);
    for (const std::string name : {"a", "b"}) {
        writer.WriteArrayHeader(1);
        writer.WriteText(name);
        writer.WriteText(name + ":1");
        writer.WriteNil();
    }
    EXPECT_THAT(ServerInfo::Deserialize(writer.Take()),
                ElementsAre(testing::FieldsAre("a", "a:1", ""), testing::FieldsAre("b", "b:1", "")));
}

} // namespace
