#include "net/filters/CommonFilter.h"

#include "assets/downloads/RevisionManager.h"
#include "assets/testing/LocalResources.h"
#include "core/Files.h"
#include "core/Places.h"
#include "core/Serializer.h"
#include "engine/net/Url.h"
#include "engine/testing/WidgetTest.h"
#include "framework/input/InputBlockController.h"
#include "master/missions/MissionMaster.h"
#include "master/testing/FillTable.h"
#include "shared/Config.h"
#include "shared/Player.h"
#include "shared/api/IInitService.h"
#include "shared/api/ILiveService.h"
#include "shared/api/ISystemService.h"
#include "shared/helpers/DateTimeHelper.h"

namespace {

using namespace Shared::Services;

class CommonFilterTest : public WidgetTest {
protected:
    // Sends a call through the filter, and answers it with these headers. Returns the call with the request headers
    // that the filter has added.
    CallContext Call(MethodInfo method, Headers replyHeaders)
    {
        const auto context = std::make_shared<CallContext>(CallContext{.Method = method});
        Await(_filter->SendAsync(context, [&] {
            context->ReplyHeaders = replyHeaders;
            return Task<>();
        }));
        return *context;
    }

    Headers With(const ResponseBase& header) const
    {
        return {{HeaderKeys::Base, std::string(AsText(_cipher.Encrypt(Serialize(header))))}};
    }

    RequestBase Ping(const ResponseBase& reply = {})
    {
        const auto sent = Call(ISystemService::PingAsync, With(reply)).RequestHeaders;
        return Deserialize<RequestBase>(_cipher.Decrypt(AsBytes(sent.at(HeaderKeys::Base))));
    }

    Cipher _cipher = Orvel::Config::Instance().NetworkCipher();
    std::shared_ptr<CommonFilter> _filter = std::make_shared<CommonFilter>("dev-0001");
};

TEST_F(CommonFilterTest, EachRequestSendsTheLastSessionReceived)
{
    const RequestBase first = Ping({.Session = Bytes{1}});
    EXPECT_EQ(first.Session, std::nullopt);
    EXPECT_EQ(first.OS, OS::Android);
    EXPECT_EQ(first.DeviceId, "dev-0001");

    EXPECT_EQ(Ping().Session, Bytes{1});
    EXPECT_EQ(Ping({.Session = Bytes{2}}).Session, Bytes{1});
    EXPECT_EQ(Ping().Session, Bytes{2});
    _filter->ForgetSession();
    EXPECT_EQ(Ping().Session, std::nullopt);
}

TEST_F(CommonFilterTest, ARequestTokenIsSentOnlyForMethodsThatUseOne)
{
    const auto token = [&] { return Call(ILiveService::FinishAsync, With({})).RequestHeaders.at("request-token"); };
    EXPECT_EQ(token().size(), 16u);
    EXPECT_NE(token(), token());
    EXPECT_EQ(Call(ILiveService::GetFriendScoreAsync, With({})).RequestHeaders.size(), 1u);
}

TEST_F(CommonFilterTest, AReplyCanChangeHowManyItemsThePlayerHas)
{
    Ping({.ResetStocks = {{701, 5}}});
    Player::Data = std::make_shared<UserResponse>();
    Player::Data->Inventory.Stocks = {{701, 90}, {702, 30}};
    Ping({.NowServerTime = Date(2031, 1, 1), .ResetStocks = {{701, 0}}});

    EXPECT_EQ(Player::GetStockNum(701), 0);
    EXPECT_EQ(Player::GetStockNum(702), 30);
    EXPECT_EQ(DateTimeHelper::Now().Year(), 2031);
}

TEST_F(CommonFilterTest, ClearedAchievementsAreShownOnlyIfTheReplyNamesARevision)
{
    const LocalResources resources;
    RevisionManager::Instance()->UpdateFilter([](const std::string&) { return false; });
    const std::uint32_t revision = RevisionManager::Instance()->ServerRevision();
    FillTable<AchievementMaster>({{.Id = 1, .Title = "第一百階"}});

    const std::tuple<MethodInfo, std::uint32_t, bool> cases[] = {
        {ISystemService::PingAsync, 0, false},
        {IInitService::InitializeAsync, revision, false},
        {ISystemService::PingAsync, revision, true},
    };
    for (const auto& [method, told, followed] : cases) {
        Call(method, With({.Revision = told, .Hash = "abc", .ClearedAchievements = {1}}));
        StepSeconds(0.5f);
        EXPECT_EQ(Shows("第一百階"), followed) << method.Path << told;
        EXPECT_EQ(_filter->RevisionHash(), followed ? "abc" : "");
    }

    EXPECT_NO_THROW(Ping({.Revision = revision, .ClearedAchievements = {404}}));
}

TEST_F(CommonFilterTest, AFailedUpdateDoesNotLoseALiveResult)
{
    const LocalResources resources;
    const auto revisions = RevisionManager::Instance();
    WriteTextFile(Places::Data() / "rotten" / (RevisionManager::FileName + ".enc"), "rubbish");
    revisions->AssetBaseUrlGetter = [](auto, auto) { return FileUrl(Places::Data() / "rotten") + "/"; };
    const Headers next = With({.Revision = revisions->ServerRevision() + 1});
    EXPECT_THROW(Call(ISystemService::PingAsync, next), CipherError);
    EXPECT_NO_THROW(Call(ILiveService::FinishAsync, next));
}

TEST_F(CommonFilterTest, AnUnreadableReplyHeaderFailsTheCall)
{
    for (const Headers& headers : {Headers(), Headers{{HeaderKeys::Base, "nonsense"}}}) {
        EXPECT_THROW(Call(ISystemService::PingAsync, headers), std::runtime_error);
        EXPECT_FALSE(InputBlockController::IsBlocking());
    }
}

} // namespace
