#include "app/home/HomeNews.h"
#include "app/links/CustomHrefCommand.h"
#include "app/links/DeepLinkManager.h"
#include "core/Files.h"
#include "core/Places.h"
#include "engine/scene/Scenes.h"
#include "engine/services/standins/PurchaseStoreStandIn.h"
#include "engine/services/standins/SilentStandIns.h"
#include "features/home/HomeArrivals.h"
#include "features/shop/DiamondShopPresenter.h"
#include "features/shop/DiamondShopSaveData.h"
#include "features/shop/IAPManager.h"
#include "features/shop/ShopCategoryCarousel.h"
#include "features/shop/StatusHeaderBillingModule.h"
#include "features/shop/StoreExceptions.h"
#include "features/shop/StoreListener.h"
#include "framework/PerLogin.h"
#include "framework/appbase/SimplePopup.h"
#include "framework/popup/OpenPopup.h"
#include "master/items/RewardMaster.h"
#include "master/missions/MileageMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "net/testing/ScreenTest.h"
#include "server/store/Database.h"
#include "shared/api/IPurchaseService.h"
#include "shared/consts/Consts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/services/HomeRecords.h"
#include "ui/items/StockIcon.h"

#include <csignal>
#include <sys/resource.h>

namespace {

using Answer = PurchaseStoreStandIn::Answer;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;

const std::string PurchaseCall = "IPurchaseService/PurchaseConsumableAsync";
const std::string Pack = "鑽石 60 顆";

class DiamondShopTest : public ScreenTest {
protected:
    DiamondShopTest() { Open("DiamondShop"); }

    static int PaidDiamonds() { return Player::GetPaidDiamondNum(); }
    static bool CanPress(std::string_view name)
    {
        const Ref<Node> node = Named(name);
        return node && node->FindAbove<Button>()->IsInteractable();
    }
    static void Choose(int productId)
    {
        Current<DiamondShopPresenter>()->SelectTab(productId);
        Step();
    }
    static std::string ChosenTab()
    {
        const auto carousel = FindFirst<ShopCategoryCarousel>();
        return carousel->Items().at(carousel->Index()).ItemName;
    }

    // Presses the pack of 60 diamonds. The store then asks whether to buy it.
    static void Tap60() { Press(Pack); }
    static bool IsUnderWay() { return Shows("正在進行購買程序"); }
    static void AwaitIdle()
    {
        StepUntil([] { return !IsUnderWay(); });
        Settle();
    }

    // Acts as if the program had been started anew: the game has to log in again, while the store still knows its
    // purchases.
    void StartAnew()
    {
        EndLogin();
        Await(Player::InitializeAsync());
        Open("DiamondShop");
    }
};

TEST_F(DiamondShopTest, TheShopOpensOnTheDiamondTabByDefault)
{
    const std::vector<std::string> known{"R2XPASS", "LIVE PASS", "鑽石"};
    std::vector<std::string> tabs;
    for (const ShopCategory& category : FindFirst<ShopCategoryCarousel>()->Items())
        if (std::ranges::count(known, category.ItemName) > 0) // the names of all other tabs are up to the planners
            tabs.push_back(category.ItemName);
    EXPECT_EQ(tabs, known);
    EXPECT_EQ(ChosenTab(), "鑽石");
    EXPECT_FALSE(DeepLinkManager::Enabled());

    for (const auto& [link, tab] :
         {std::pair("scene:DiamondShop,99", "LIVE PASS"), {"scene:DiamondShop,12345", "鑽石"}}) {
        CustomHrefCommand::Execute(link);
        AwaitScreen("DiamondShop");
        EXPECT_EQ(ChosenTab(), tab) << link;
    }
    Open("StockList");
    EXPECT_TRUE(DeepLinkManager::Enabled());
}

TEST_F(DiamondShopTest, APurchaseDeliversItsDiamondsOnce)
{
    const int before = PaidDiamonds();
    Tap60();
    AwaitText("不會動用真的錢");
    Press("確定購買");
    Acknowledge("購買完成", "關閉");
    EXPECT_EQ(PaidDiamonds(), before + 60);
    EXPECT_EQ(TextOf("paid"), std::to_string(before + 60));
    ExpectServerAgrees();

    StartAnew();
    EXPECT_EQ(PaidDiamonds(), before + 60);
    Tap60();
    Press("確定購買");
    AwaitText("購買完成");
}

// A power failure can lose recent entries of the log file beside the database. So the purchase must already be in the
// database's main file, and the test reads a copy of that file alone.
TEST_F(DiamondShopTest, APurchaseIsWrittenToDiskImmediately)
{
    Tap60();
    Press("確定購買");
    AwaitText("購買完成");
    const auto copy = Places::Temporary() / "copy";
    copy_file(Places::Data() / "server" / "game.sqlite", copy);
    EXPECT_EQ(Server::Database(copy).Find<int>("SELECT count(*) FROM purchases"), 1);
}

TEST_F(DiamondShopTest, TappingAProductsPictureStartsThePurchase)
{
    Tap(FindFirst<StockIcon>());
    AwaitText("不會動用真的錢");
}

TEST_F(DiamondShopTest, ACancelledOrDeclinedPurchaseChangesNothing)
{
    const int before = PaidDiamonds();
    const std::pair<Answer, const char*> answers[] = {
        {Answer::Cancel, nullptr}, {Answer::Decline, "購買失敗。"}, {Answer::Duplicate, "可能為目前所登入的平台ID"}};
    for (const auto& [answer, message] : answers) {
        PurchaseStoreStandIn::Instance().AnswerNextWith(answer);
        Tap60();
        if (message)
            Acknowledge(message);
        AwaitIdle();
    }
    Tap60();
    Press("取消");
    AwaitIdle();
    EXPECT_EQ(PaidDiamonds(), before);
    ExpectServerAgrees();
}

TEST_F(DiamondShopTest, APurchaseThatIsPaidLaterArrivesWhenItIsRestored)
{
    const int before = PaidDiamonds();
    PurchaseStoreStandIn::Instance().AnswerNextWith(Answer::Defer);
    Tap60();
    Acknowledge("支付結束後請進行「復原購買」。");
    AwaitIdle();
    EXPECT_EQ(PaidDiamonds(), before);

    StepSeconds(11);
    Press("復原購買");
    Acknowledge("恢復中斷的購買作業。");
    AwaitText("購買完成");
    EXPECT_EQ(PaidDiamonds(), before + 60);
}

TEST_F(DiamondShopTest, APurchasePaidLastMonthDoesNotUseUpThisMonthsLimit)
{
    _server.Command("clock 2027-01-31 20:00");
    StartAnew();
    PurchaseStoreStandIn::Instance().AnswerNextWith(Answer::Sell);
    PurchaseStoreStandIn::Instance().Purchase("yeli.diamond.month");
    StepSeconds(1);
    _server.Command("clock 2027-02-01 20:00");
    StartAnew();
    Press("復原購買");
    Acknowledge("恢復中斷的購買作業。");
    Acknowledge("復原完成");
    Acknowledge("購買完成", "關閉");
    Settle();
    EXPECT_TRUE(Shows("還有1次"));
}

// In each case, the game ends at another point between the payment and the confirmation of a purchase.
class InterruptedPurchaseTest : public DiamondShopTest, public testing::WithParamInterface<const char*> {};

TEST_P(InterruptedPurchaseTest, TheDiamondsArriveOnceAfterARestart)
{
    const int before = PaidDiamonds();
    const std::string place = GetParam();
    const auto manager = Await(IAPManager::GetInstanceAsync());
    PurchaseStoreStandIn::Instance().AnswerNextWith(Answer::Sell);
    PurchaseStoreStandIn::Instance().Purchase("yeli.diamond.1");
    StepSeconds(1);
    if (place == "credited") {
        const auto product = PurchaseStore::Get().FindProduct("yeli.diamond.1");
        Await(ApiClient::Create<Shared::Services::IPurchaseService>().PurchaseConsumableAsync(product->Receipt));
    }

    StartAnew();
    EXPECT_EQ(PaidDiamonds(), before + (place == "credited" ? 60 : 0));
    Tap60();
    Acknowledge("恢復中斷的購買作業。");
    if (place == "credited")
        Acknowledge("已經送出。");
    else
        Acknowledge("購買完成", "關閉");
    Settle();
    EXPECT_EQ(PaidDiamonds(), before + 60);
    ExpectServerAgrees();

    Tap60();
    AwaitText("模擬商店");
}

INSTANTIATE_TEST_SUITE_P(, InterruptedPurchaseTest, testing::Values("paid", "credited"),
                         [](const auto& place) { return std::string(place.param); });

TEST_F(DiamondShopTest, ALostAnswerDoesNotCreditAPurchaseTwice)
{
    const int before = PaidDiamonds();
    _server.Command("drop PurchaseConsumableAsync after");
    Tap60();
    Press("確定購買");
    AwaitText("購買完成");
    EXPECT_EQ(PaidDiamonds(), before + 60);
    ExpectServerAgrees();
}

TEST_F(DiamondShopTest, ARefusedReceiptDoesNotBlockOtherPurchases)
{
    for (const char* product : {"yeli.diamond.1", "yeli.diamond.2"}) {
        PurchaseStoreStandIn::Instance().AnswerNextWith(Answer::Sell);
        PurchaseStoreStandIn::Instance().Purchase(product);
    }
    StepSeconds(1);
    StartAnew();
    const int before = PaidDiamonds();

    _server.Command("fail " + PurchaseCall + " 116");
    Press("復原購買");
    Acknowledge("恢復中斷的購買作業。");
    Acknowledge("購買驗證失敗。");
    Acknowledge("購買完成", "關閉");
    Settle();
    EXPECT_EQ(PaidDiamonds(), before + 180);

    // The refused purchase is tried again only when the shop is opened anew. Meanwhile, the player can buy other
    // things.
    Press("鑽石 700 顆");
    Press("取消");
    AwaitIdle();
    StartAnew();
    _server.Command("fail " + PurchaseCall + " 115");
    Press("復原購買");
    Acknowledge("恢復中斷的購買作業。");
    Acknowledge("保留中的道具購買完成。");
    AwaitIdle();
    StartAnew();
    Press("復原購買");
    Acknowledge("恢復中斷的購買作業。");
    AwaitText("購買完成");
    EXPECT_EQ(PaidDiamonds(), before + 240);
}

TEST_F(DiamondShopTest, AFailedDeliveryIsRetriedWithoutReopeningTheShop)
{
    const int before = PaidDiamonds();
    for (const bool restores : {true, false}) {
        _server.Command("fail " + PurchaseCall + " 108");
        Tap60();
        Press("確定購買");
        Press("OK");
        AwaitIdle();

        Press(restores ? "復原購買" : Pack);
        Acknowledge("恢復中斷的購買作業。");
        if (restores)
            Acknowledge("復原完成");
        Acknowledge("購買完成", "關閉");
        Settle();
    }
    EXPECT_EQ(PaidDiamonds(), before + 120);
    ExpectServerAgrees();
}

TEST_F(DiamondShopTest, AFullDiskEndsThePurchaseWithAMessage)
{
    std::signal(SIGXFSZ, SIG_IGN);
    rlimit usual{};
    getrlimit(RLIMIT_FSIZE, &usual);
    const rlimit full{1, usual.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full);
    StartAnew();
    Tap60();
    Press("確定購買");
    setrlimit(RLIMIT_FSIZE, &usual);
    Acknowledge("購買失敗。");
    AwaitIdle();

    Tap60();
    Press("確定購買");
    AwaitText("購買完成");
}

TEST_F(DiamondShopTest, EachPurchaseFailsWithAMessageIfTheStoreCannotStart)
{
    const auto ledger = Places::Data() / "store.json";
    remove(ledger);
    create_directory(ledger); // a folder in place of the file, so that the store cannot read it
    StartAnew();
    EXPECT_THAT(TakeErrors(), Not(IsEmpty()));
    for (int tap = 0; tap < 2; ++tap) {
        Tap60();
        Acknowledge("購買失敗。");
    }
}

TEST_F(DiamondShopTest, PurchasesWorkAfterTheStoresFileIsDamaged)
{
    WriteTextFile(Places::Data() / "store.json", "");
    StartAnew();
    Tap60();
    Press("確定購買");
    AwaitText("購買完成");
}

TEST_F(DiamondShopTest, APassIsActiveAfterPurchaseUntilItExpires)
{
    Choose(99);
    Press("訂閱");
    Press("確定購買");
    Acknowledge("LIVE PASS的購買完成。", "關閉");
    EXPECT_TRUE(Named("subscribed"));
    EXPECT_FALSE(CanPress("subscribe"));
    EXPECT_GT(Player::LivePassExpireAt, DateTimeHelper::Now())
        << "the end of the pass must be known at once, because the record shop uses it";

    _server.TakeCalls();
    EXPECT_TRUE(Await(SubscriptionIAPManager::IsSubscribedLivePassAsync()));
    EXPECT_TRUE(Await(SubscriptionIAPManager::IsSubscribedLivePassAsync()));
    EXPECT_THAT(_server.TakeCalls(), IsEmpty());

    Clock::SetSteppedDate(Clock::UtcNow().AddDays(31));
    EXPECT_FALSE(Await(SubscriptionIAPManager::IsSubscribedLivePassAsync()));
}

TEST_F(DiamondShopTest, APassWithAnUnknownBonusCanBeBought)
{
    const auto showsBonus = [] { return Shows("再購買1次即可獲得！"); };
    Choose(1);
    EXPECT_TRUE(showsBonus());
    FillTable<RewardMaster>({});
    StartAnew();
    Choose(1);
    Rest();
    EXPECT_FALSE(showsBonus());
    EXPECT_TRUE(CanPress("subscribe"));
}

TEST_F(DiamondShopTest, APassFromAnotherPhoneIsNotChargedAgain)
{
    Choose(99);
    Rest();
    _server.Command("subscribe 1 99");
    Press("訂閱");
    Acknowledge("LIVE PASS的購買完成。", "關閉");
    EXPECT_TRUE(Named("subscribed"));
}

TEST_F(DiamondShopTest, AMessageExplainsWhyAPassCannotBeBought)
{
    Choose(99);
    Rest();
    for (int pass = 0; pass < 2; ++pass) // before selling one, the shop asks the server about each pass
        _server.Command("fail GetOrUpdateSubscriptionLimitAsync 116");
    Press("訂閱");
    for (int pass = 0; pass < 2; ++pass)
        Acknowledge("購買驗證失敗。");
    AwaitIdle();
    EXPECT_TRUE(CanPress("subscribe"));
}

TEST_F(DiamondShopTest, AnExpiredPassCanBeBoughtAgain)
{
    for (const char* visit : {"clock 2031-05-01 12:00", "clock 2031-07-01 12:00"}) {
        _server.Command(visit);
        StartAnew();
        EXPECT_FALSE(Await(SubscriptionIAPManager::IsSubscribedLivePassAsync()));
        Choose(99);
        Press("訂閱");
        Press("確定購買");
        Acknowledge("LIVE PASS的購買完成。", "關閉");
        EXPECT_TRUE(Await(SubscriptionIAPManager::IsSubscribedLivePassAsync())) << visit;
    }
}

TEST_F(DiamondShopTest, AReceiptOfAnotherAccountGrantsNoPass)
{
    StartAnew();
    _server.Command("fail IPurchaseService/GetOrUpdateSubscriptionLimitAsync 117");
    EXPECT_FALSE(Await(SubscriptionIAPManager::IsSubscribedLivePassAsync()));
    EXPECT_FALSE(Shows("確認"));
}

TEST_F(DiamondShopTest, ThePassIsInactiveWhileTheShopIsUnavailable)
{
    EndLogin();
    Await(Player::InitializeAsync());
    for (const char* call : {"GetListAsync", "GetOrUpdateSubscriptionLimitAsync"}) {
        for (const int status : {12, 124}) {
            _server.Command(fmt::format("fail IPurchaseService/{} {}", call, status));
            EXPECT_FALSE(Await(SubscriptionIAPManager::IsSubscribedLivePassAsync()));
        }
    }
    EXPECT_FALSE(Shows("確認"));

    _server.Command("fail GetOrUpdateSubscriptionLimitAsync 108");
    const auto closed = SubscriptionIAPManager::IsSubscribedLivePassAsync();
    Acknowledge("目前無法使用。");
    EXPECT_FALSE(Await(closed));
    _server.TakeCalls();
    EXPECT_FALSE(Await(SubscriptionIAPManager::IsSubscribedLivePassAsync()));
    EXPECT_THAT(_server.TakeCalls(), IsEmpty())
        << "after a failure, the next check must not call the server and show a second message";
    _server.Command("subscribe 1 99");
    Await(IAPManager::GetInstanceAsync(/*forceUpdate*/ true));
    EXPECT_TRUE(Await(SubscriptionIAPManager::IsSubscribedLivePassAsync()))
        << "the pass must be found once the shop works again";
    StartAnew();

    // An error that sends the player to the title must be thrown, so that the caller does not go on.
    _server.Command("fail GetOrUpdateSubscriptionLimitAsync 113");
    const auto asking = SubscriptionIAPManager::IsSubscribedLivePassAsync();
    Acknowledge("階段中斷。", "回到標題");
    EXPECT_THROW(Await(asking), RpcError);
}

TEST_F(DiamondShopTest, ADailyBoxCanBeBoughtAgainInItsLastFiveDays)
{
    Choose(301);
    Press("buyBox");
    Press("確定購買");
    Acknowledge("購買完成", "關閉");
    Settle();
    EXPECT_TRUE(Shows("再次購買："));
    EXPECT_FALSE(CanPress("buyBox"));

    const Date bought = Clock::UtcNow();
    Clock::SetSteppedDate(bought.AddDays(26));
    StepSeconds(1);
    EXPECT_TRUE(Shows("可繼續購買"));
    EXPECT_TRUE(CanPress("buyBox"));
    Clock::SetSteppedDate(bought.AddDays(31));
    StepSeconds(1);
    EXPECT_FALSE(Shows("可繼續購買"));
    EXPECT_TRUE(Shows("$170"));
}

TEST_F(DiamondShopTest, HomeRemindsThePlayerBeforeADailyBoxExpires)
{
    Choose(301);
    const std::string box = ChosenTab();
    Press("buyBox");
    Press("確定購買");
    Acknowledge("購買完成", "關閉");
    Open("Home");
    Acknowledge(box, "關閉");
    Rest();
    EXPECT_FALSE(Named("DailyBoxAlertPopup"));

    Shared::Services::HomeDataResponse weeksLater;
    weeksLater.DailyBoxes[301].ExpireAt = DateTimeHelper::Now().AddDays(5);
    HomeArrivals::Add(HomeNews::ReceiveAll(weeksLater));
    Open("Home");
    StepUntil([] { return bool(Named("DailyBoxAlertPopup")); });
    Press("確認");
    AwaitScreen("DiamondShop");
    EXPECT_TRUE(Named("buyBox"));
}

TEST_F(DiamondShopTest, ATabIsNewUntilItWasLookedAt)
{
    const auto isNew = [](int id) { return DiamondShopSaveData::Load().HasNewProductItem({id}); };
    EXPECT_FALSE(isNew(101));
    EXPECT_TRUE(isNew(211));
    Choose(211);
    EXPECT_FALSE(isNew(211));
    EXPECT_TRUE(isNew(1));
}

TEST_F(DiamondShopTest, TheHeaderShowsTicketsIfADrawCannotCostDiamonds)
{
    const auto header = SceneManager::GetModule<StatusHeaderBillingModule>();
    const auto costs = [&](const std::vector<int>& stocks) {
        header->RenderRequiredStockItems(stocks);
        return Named("items") ? "items" : Named("diamonds") ? "diamonds" : "";
    };
    EXPECT_STREQ(costs({901}), "items");
    EXPECT_STREQ(costs({901, 2}), "diamonds");

    EXPECT_FALSE(Named("campaign"));
    EditTable<CampaignMaster>([](auto& campaigns) {
        campaigns.front().StartDate = DateTimeHelper::Now().AddDays(-1);
        campaigns.front().EndDate = DateTimeHelper::Now().AddSeconds(2);
    });
    StepSeconds(0.5f);
    EXPECT_TRUE(Shows("獲得Pt1.5倍！"));
    StepSeconds(2);
    EXPECT_FALSE(Named("campaign"));
}

TEST_F(DiamondShopTest, SimultaneousErrorsSendThePlayerToTheTitleOnce)
{
    Open("StockList");
    for (const std::string method : {"GetMileageStatusAsync", "IPurchaseService/GetListAsync"})
        _server.Command("fail " + method + " 106");
    SceneManager::LoadSceneAsync<DiamondShopPresenter>().Forget();
    Press("回到標題");
    AwaitScreen("Title");
    ExpectError("106");
}

TEST_F(DiamondShopTest, LeavingWhileTheLivePassIsCheckedCausesNoError)
{
    _server.Command("delay GetOrUpdateSubscriptionLimitAsync 2");
    Choose(Shared::Consts::PurchaseConsts::LivePassId);
    Open("StockList");
    StepSeconds(3);
    EXPECT_THAT(TakeErrors(), IsEmpty());
}

TEST_F(DiamondShopTest, TheLivePassButtonOpensItsShopTab)
{
    const auto popup = Await(Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>());
    Await(popup->CreateLivePassButtonAsync());
    Await(static_cast<QZVPopupContentBase&>(*popup).ShowAsync());
    Press("LIVE PASS");
    StepUntil([&] { return !popup; });
    AwaitScreen("DiamondShop");
    EXPECT_EQ(FindFirst<ShopCategoryCarousel>()->Index(), 1);
}

TEST_F(DiamondShopTest, TheLivePassButtonExplainsWhyTheShopIsClosed)
{
    Open("StockList");
    const auto popup = Await(Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>());
    Await(popup->CreateLivePassButtonAsync());
    Await(static_cast<QZVPopupContentBase&>(*popup).ShowAsync());
    _server.Command("fail IPurchaseService/GetListAsync 124");
    Press("LIVE PASS");
    Acknowledge("現在不是開放期間。");
    EXPECT_EQ(SceneManager::CurrentSceneName(), "StockList");
    ExpectError("124");
}

TEST_F(DiamondShopTest, PurchasingAnUnknownProductFailsImmediately)
{
    const auto listener = std::make_shared<StoreListener>();
    Await(listener->InitializeAsync({{"yeli.diamond.1"}}));
    EXPECT_THROW(Await(listener->PurchaseAsync("yeli.unknown")), IAPPurchaseFailureException);

    const auto first = listener->PurchaseAsync("yeli.diamond.1");
    PurchaseStoreStandIn::Instance().AnswerNextWith(Answer::Sell);
    const auto second = listener->PurchaseAsync("yeli.diamond.1");
    EXPECT_TRUE(first.IsCancelled());
    EXPECT_EQ(Await(second)->Id, "yeli.diamond.1");
    EXPECT_THAT(listener->PendingProducts(), IsEmpty());

    PurchaseStoreStandIn::Instance().AnswerNextWith(Answer::Never);
    Await(listener->RestoreAsync(), 5.1f);
}

} // namespace
