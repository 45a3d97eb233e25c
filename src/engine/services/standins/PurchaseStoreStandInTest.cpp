#include "engine/services/standins/PurchaseStoreStandIn.h"

#include "engine/testing/EngineTest.h"

namespace Engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using Answer = PurchaseStoreStandIn::Answer;

struct Listener : PurchaseListener {
    void OnStarted() override { Heard.push_back("started"); }
    void OnStartFailed(StoreStartFailure reason) override { Heard.push_back(fmt::format("no start {}", int(reason))); }
    void OnPurchased(const StoreProductPtr& product) override { Heard.push_back("bought " + product->Id); }
    void OnPurchaseFailed(const StoreProductPtr&, PurchaseFailure reason) override { Heard.push_back(Failed(reason)); }
    void OnPurchaseDeferred(const StoreProductPtr& product) override { Heard.push_back("deferred " + product->Id); }

    static std::string Failed(PurchaseFailure reason) { return fmt::format("failed {}", int(reason)); }

    std::vector<std::string> Heard;
};

class PurchaseStoreTest : public EngineTest {
protected:
    PurchaseStoreTest() { Restart(); }

    // Replaces the store by a new one, as when the program is started again. The new store knows earlier purchases only
    // from the file in which the old store has saved them.
    std::vector<std::string> Restart()
    {
        store = std::make_unique<PurchaseStoreStandIn>();
        store->Start(&listener, {{"gems", ProductType::Consumable}, {"pass", ProductType::Subscription}});
        return Answers();
    }

    std::vector<std::string> Answers()
    {
        EXPECT_THAT(listener.Heard, IsEmpty());
        Step(10);
        return std::exchange(listener.Heard, {});
    }

    std::vector<std::string> Buy(std::string_view id, Answer answer = Answer::Sell)
    {
        store->AnswerNextWith(answer);
        store->Purchase(id);
        return Answers();
    }

    Listener listener;
    std::unique_ptr<PurchaseStoreStandIn> store;
};

TEST_F(PurchaseStoreTest, AnUnconfirmedPurchaseIsDeliveredAgainAtEveryStart)
{
    const StoreProductPtr gems = store->FindProduct("gems");
    EXPECT_THAT(Buy("gems"), ElementsAre("bought gems"));
    const std::string receipt = gems->Receipt;
    EXPECT_THAT(Buy("gems"), ElementsAre(Listener::Failed(PurchaseFailure::DuplicateTransaction)));

    EXPECT_THAT(Restart(), ElementsAre("started", "bought gems"));
    const StoreProductPtr again = store->FindProduct("gems");
    EXPECT_EQ(again->Receipt, receipt);
    store->Confirm(again);
    EXPECT_FALSE(again->HasReceipt());
    EXPECT_EQ(again->TransactionId, gems->TransactionId);

    EXPECT_THAT(Restart(), ElementsAre("started"));
    EXPECT_THAT(Buy("gems"), ElementsAre("bought gems"));
    EXPECT_NE(store->FindProduct("gems")->TransactionId, gems->TransactionId);
}

TEST_F(PurchaseStoreTest, ASubscriptionKeepsItsReceiptUntilItExpires)
{
    Buy("pass");
    store->Confirm(store->FindProduct("pass"));
    EXPECT_THAT(Restart(), ElementsAre("started"));
    EXPECT_TRUE(store->FindProduct("pass")->HasReceipt());
    const Task<bool> restore = store->RestoreAsync();
    EXPECT_THAT(Answers(), ElementsAre("bought pass"));
    EXPECT_TRUE(Await(restore));

    Clock::SetSteppedDate(StartDate().AddDays(31));
    Restart();
    EXPECT_FALSE(store->FindProduct("pass")->HasReceipt());
}

TEST_F(PurchaseStoreTest, AnAlteredReceiptFailsVerification)
{
    Buy("gems");
    const StoreProductPtr gems = store->FindProduct("gems");
    std::optional<StoreReceipt> receipt = StoreReceipt::Verify(gems->Receipt);
    ASSERT_TRUE(receipt);
    EXPECT_EQ(receipt->ProductId, "gems");
    EXPECT_EQ(receipt->TransactionId, gems->TransactionId);

    receipt->ProductId = "more gems";
    const std::string body = receipt->Sign().substr(0, receipt->Sign().find('.'));
    for (const std::string& forged : {body + gems->Receipt.substr(gems->Receipt.find('.')), body + ".", body})
        EXPECT_FALSE(StoreReceipt::Verify(forged));
}

TEST_F(PurchaseStoreTest, ARefusedPurchaseReportsItsReasonAndSellsNothing)
{
    EXPECT_THAT(Buy("gems", Answer::Cancel), ElementsAre(Listener::Failed(PurchaseFailure::UserCancelled)));
    EXPECT_THAT(Buy("gems", Answer::Decline), ElementsAre(Listener::Failed(PurchaseFailure::PaymentDeclined)));
    EXPECT_THAT(Buy("gems", Answer::Duplicate), ElementsAre(Listener::Failed(PurchaseFailure::DuplicateTransaction)));
    EXPECT_THAT(Buy("gems", Answer::Never), IsEmpty());
    EXPECT_THAT(Buy("unknown"), ElementsAre(Listener::Failed(PurchaseFailure::ProductUnavailable)));
    EXPECT_THAT(Restart(), ElementsAre("started"));

    store->FailNextStart(StoreStartFailure::AppNotKnown);
    store->Start(&listener, {{"gems"}});
    EXPECT_THAT(Answers(), ElementsAre("no start 2"));
}

TEST_F(PurchaseStoreTest, ADeferredPurchaseArrivesWhenItIsPaid)
{
    EXPECT_THAT(Buy("gems", Answer::Defer), ElementsAre("deferred gems"));
    EXPECT_THAT(Buy("gems"), ElementsAre(Listener::Failed(PurchaseFailure::ExistingPurchasePending)));
    StepSeconds(StoreLedger::SecondsUntilPaid + 1);
    EXPECT_THAT(std::exchange(listener.Heard, {}), ElementsAre("bought gems"));
    store->Confirm(store->FindProduct("gems"));

    // If the program ends before a deferred purchase has been paid, a later start delivers the product.
    Buy("gems", Answer::Defer);
    EXPECT_THAT(Restart(), ElementsAre("started"));
    EXPECT_FALSE(store->FindProduct("gems")->HasReceipt());
    StepSeconds(StoreLedger::SecondsUntilPaid);
    EXPECT_THAT(Restart(), ElementsAre("started", "bought gems"));
}

TEST_F(PurchaseStoreTest, APaidProductArrivesEvenIfItIsNoLongerSold)
{
    const auto startWithoutGems = [this] {
        store->Start(&listener, {{"pass", ProductType::Subscription}});
        return Answers();
    };
    Buy("gems");
    EXPECT_THAT(startWithoutGems(), ElementsAre("started", "bought gems"));
    store->Confirm(store->FindProduct("gems"));

    Buy("gems", Answer::Defer);
    EXPECT_THAT(startWithoutGems(), ElementsAre("started"));
    StepSeconds(StoreLedger::SecondsUntilPaid + 1);
    EXPECT_THAT(std::exchange(listener.Heard, {}), ElementsAre("bought gems"));
}

TEST_F(PurchaseStoreTest, StartingAgainReportsARunningPurchaseToTheNewListener)
{
    const StoreProductPtr gems = store->FindProduct("gems");
    store->AnswerNextWith(Answer::Sell);
    store->Purchase("gems");
    Listener second;
    store->Start(&second, {{"gems"}});

    EXPECT_THAT(Answers(), IsEmpty());
    EXPECT_THAT(second.Heard, ElementsAre("started", "bought gems"));
    EXPECT_THAT(store->Products(), ElementsAre(gems));
}

} // namespace
} // namespace Engine
