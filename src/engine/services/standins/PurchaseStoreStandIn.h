#pragma once

#include "core/Hook.h"
#include "engine/services/PurchaseStore.h"
#include "engine/services/standins/StandIn.h"
#include "engine/services/standins/StoreLedger.h"

#include <map>

namespace Engine {

class PurchasePanel;

// A store that sells every product that Start() is given, and takes no money. It asks the player before each purchase.
// Its receipts are `StoreReceipt`s.
class PurchaseStoreStandIn : public PurchaseStore, public StandIn<PurchaseStoreStandIn> {
public:
    enum class Answer { Sell, Cancel, Decline, Duplicate, Defer, Never };

    // How far the game's date is ahead of the machine's clock. The two differ when the game was started with another
    // date, to see the event of another week. The store dates its purchases and subscriptions by the game's date.
    static inline Hook<TimeSpan()> DateShift;

    void Start(Ref<PurchaseListener> listener, std::vector<ProductDefinition> products) override;
    std::vector<StoreProductPtr> Products() override { return {_offered.begin(), _offered.end()}; }
    StoreProductPtr FindProduct(std::string_view id) override;
    void Purchase(std::string_view productId) override;
    void Confirm(const StoreProductPtr& product) override;
    Task<bool> RestoreAsync() override;

    // AnswerNextWith() sets the answer to the next Purchase(), which then does not ask the player. With `Never`, the
    // store does not answer at all. If RestoreAsync() is called first, it uses up the answer: with `Never` its task
    // does not end, with any other answer it works as usual. FailNextStart() makes the next Start() fail.
    void AnswerNextWith(Answer answer) { _nextAnswer = answer; }
    void FailNextStart(StoreStartFailure reason) { _nextStartFailure = reason; }
    // Acts as if the player had now paid for all deferred purchases.
    void CompleteDeferredPurchases();

private:
    // Calls the function some frames later, unless the listener has been destroyed or replaced by then.
    void Later(std::function<void(PurchaseListener&)> answer);
    void Conclude(const StoreProductPtr& product, Answer answer);
    bool Sell(const StoreProductPtr& product, StoreLedger::State state);
    void Keep(const StoreLedger& ledger);
    void Show(const StoreLedger& ledger);
    void HandOver(bool withRunningSubscriptions);

    Ref<PurchaseListener> _listener;
    std::map<std::string, std::shared_ptr<StoreProduct>> _everOffered;
    std::vector<std::shared_ptr<StoreProduct>> _offered;
    std::optional<Answer> _nextAnswer;
    std::optional<StoreStartFailure> _nextStartFailure;
    Ref<PurchasePanel> _panel;
    Owner _timers;
};

} // namespace Engine
