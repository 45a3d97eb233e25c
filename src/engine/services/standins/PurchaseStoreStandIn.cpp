#include "engine/services/standins/PurchaseStoreStandIn.h"

#include "core/Log.h"
#include "core/ServiceSettings.h"
#include "engine/app/Clock.h"
#include "engine/layout/Layouts.h"
#include "engine/services/standins/PurchasePanel.h"
#include "engine/streams/Timer.h"
#include "engine/tasks/Waits.h"

namespace Engine {

namespace {

using State = StoreLedger::State;
using Answer = PurchaseStoreStandIn::Answer;

Date Now()
{
    return Clock::UtcNow() + PurchaseStoreStandIn::DateShift();
}

StoreLedger LoadLedger()
{
    return StoreLedger::Load(Now());
}

bool HasSaved(const StoreLedger& ledger)
{
    try {
        ledger.Save();
        return true;
    } catch (const std::system_error& error) {
        LOG_WARNING("The simulated store cannot save its purchases: {}", error.what());
        return false;
    }
}

// Whether a deferred purchase has been paid by now. A purchase has a date in the future if the game was started with a
// later date when it was made, see DateShift. Such a purchase counts as paid.
bool IsPaidByNow(const StoreLedger::Transaction& transaction)
{
    const TimeSpan since = Now() - transaction.Receipt.PurchaseDate;
    return since < TimeSpan() || since >= TimeSpan::FromSeconds(StoreLedger::SecondsUntilPaid);
}

Task<> RunLaterAsync(std::function<void()> function)
{
    co_await ServiceDelay();
    function();
}

Task<bool> RestoreLaterAsync(std::function<bool()> restore, bool answers)
{
    co_await (answers ? ServiceDelay() : Until(Owner::Program(), [] { return false; }));
    co_return restore();
}

// Returns why the product cannot be bought now: the store does not offer it, or an earlier purchase of it is still in
// the ledger. Empty when the product can be bought.
std::optional<PurchaseFailure> ObstacleTo(const StoreProductPtr& product)
{
    if (!product)
        return PurchaseFailure::ProductUnavailable;
    StoreLedger ledger = LoadLedger();
    const StoreLedger::Transaction* earlier = ledger.Find(product->Id);
    if (!earlier)
        return std::nullopt;
    return earlier->Status == State::Deferred ? PurchaseFailure::ExistingPurchasePending
                                              : PurchaseFailure::DuplicateTransaction;
}

std::optional<PurchaseFailure> FailureOf(Answer answer)
{
    switch (answer) {
    case Answer::Cancel:
        return PurchaseFailure::UserCancelled;
    case Answer::Decline:
        return PurchaseFailure::PaymentDeclined;
    case Answer::Duplicate:
        return PurchaseFailure::DuplicateTransaction;
    default:
        return std::nullopt;
    }
}

// The title and the price of a product, from the settings. If they do not list the product, its id is also its title.
StoreArticle ArticleOf(const std::string& productId)
{
    const auto& articles = ServiceSettings::Instance().StoreArticles;
    const auto article = std::ranges::find(articles, productId, &StoreArticle::Id);
    return article == articles.end() ? StoreArticle{productId, productId} : *article;
}

} // namespace

PurchaseStore& PurchaseStore::Get()
{
    return PurchaseStoreStandIn::Instance();
}

void PurchaseStoreStandIn::Start(Ref<PurchaseListener> listener, std::vector<ProductDefinition> products)
{
    Note("Start");
    _listener = listener;
    _offered.clear();

    std::optional<StoreStartFailure> failure = std::exchange(_nextStartFailure, std::nullopt);
    if (!failure && products.empty())
        failure = StoreStartFailure::NoProductsAvailable;
    if (failure) {
        Later([failure](PurchaseListener& listener) { listener.OnStartFailed(*failure); });
        return;
    }

    StoreLedger ledger = LoadLedger();
    // Products that the player has bought are added even if they are no longer sold, so that the player still gets
    // them.
    for (const auto& [receipt, status] : ledger.Transactions)
        if (std::ranges::count(products, receipt.ProductId, &ProductDefinition::Id) == 0)
            products.push_back(
                {receipt.ProductId, receipt.Expiry ? ProductType::Subscription : ProductType::Consumable});
    for (const ProductDefinition& definition : products) {
        std::shared_ptr<StoreProduct>& product = _everOffered[definition.Id];
        if (!product)
            product = std::make_shared<StoreProduct>();
        const StoreArticle article = ArticleOf(definition.Id);
        *product = {definition, article.Title, article.Price, ServiceSettings::Instance().StoreCurrency};
        _offered.push_back(product);
    }
    for (StoreLedger::Transaction& transaction : ledger.Transactions)
        if (transaction.Status == State::Deferred && IsPaidByNow(transaction))
            transaction.Status = State::Open;
    Keep(ledger);
    Later([this](PurchaseListener& listener) {
        listener.OnStarted();
        HandOver(false);
    });
}

StoreProductPtr PurchaseStoreStandIn::FindProduct(std::string_view id)
{
    const auto product = std::ranges::find(_offered, id, &StoreProduct::Id);
    return product == _offered.end() ? nullptr : *product;
}

void PurchaseStoreStandIn::Purchase(std::string_view productId)
{
    Note(fmt::format("Purchase {}", productId));
    const std::optional<Answer> answer = std::exchange(_nextAnswer, std::nullopt);
    if (answer == Answer::Never)
        return;

    const StoreProductPtr product = FindProduct(productId);
    if (const std::optional<PurchaseFailure> obstacle = ObstacleTo(product))
        return Later([=](PurchaseListener& listener) { listener.OnPurchaseFailed(product, *obstacle); });
    if (answer)
        return Conclude(product, *answer);

    Destroy(_panel);
    _panel = Instantiate(Layouts::Load<PurchasePanel>("PurchasePanel"));
    _panel->Show(*product, [this, product](Answer chosen) { Conclude(product, chosen); });
}

void PurchaseStoreStandIn::Conclude(const StoreProductPtr& product, Answer answer)
{
    std::optional<PurchaseFailure> failure = FailureOf(answer);
    if (!failure && !Sell(product, answer == Answer::Defer ? State::Deferred : State::Open))
        failure = PurchaseFailure::Unknown;
    if (failure) {
        Later([=](PurchaseListener& listener) { listener.OnPurchaseFailed(product, *failure); });
    } else if (answer == Answer::Defer) {
        Later([=](PurchaseListener& listener) { listener.OnPurchaseDeferred(product); });
        After(&_timers, StoreLedger::SecondsUntilPaid, [this] { CompleteDeferredPurchases(); }, TimeBase::Real);
    } else {
        Later([=](PurchaseListener& listener) { listener.OnPurchased(product); });
    }
}

void PurchaseStoreStandIn::Confirm(const StoreProductPtr& product)
{
    if (!product)
        return;
    Note("Confirm " + product->Id);
    StoreLedger ledger = LoadLedger();
    StoreLedger::Transaction* transaction = ledger.Find(product->Id);
    if (!transaction || transaction->Status != State::Open)
        return;

    if (product->Type == ProductType::Subscription)
        transaction->Status = State::Confirmed;
    else
        std::erase_if(ledger.Transactions, [&](const auto& other) { return other.Receipt.ProductId == product->Id; });
    Keep(ledger);
}

Task<bool> PurchaseStoreStandIn::RestoreAsync()
{
    Note("Restore");
    const auto restore = [this] {
        HandOver(true);
        return !_offered.empty();
    };
    return RestoreLaterAsync(restore, std::exchange(_nextAnswer, std::nullopt) != Answer::Never);
}

void PurchaseStoreStandIn::CompleteDeferredPurchases()
{
    StoreLedger ledger = LoadLedger();
    for (StoreLedger::Transaction& transaction : ledger.Transactions) {
        if (transaction.Status != State::Deferred)
            continue;
        transaction.Status = State::Open;
        if (const StoreProductPtr product = FindProduct(transaction.Receipt.ProductId))
            Later([product](PurchaseListener& listener) { listener.OnPurchased(product); });
    }
    Keep(ledger);
}

void PurchaseStoreStandIn::Later(std::function<void(PurchaseListener&)> answer)
{
    RunLaterAsync([this, listener = _listener, answer = std::move(answer)] {
        if (listener && listener == _listener)
            answer(*listener);
    }).Forget();
}

// Writes the purchase into the ledger. When that fails, for example because the disk is full, returns false, and
// nothing is sold.
bool PurchaseStoreStandIn::Sell(const StoreProductPtr& product, State state)
{
    StoreReceipt receipt{product->Id, NewIdentifier(), Now()};
    if (product->Type == ProductType::Subscription)
        receipt.Expiry = receipt.PurchaseDate.AddDays(ServiceSettings::Instance().StoreSubscriptionDays);
    StoreLedger ledger = LoadLedger();
    ledger.Transactions.push_back({std::move(receipt), state});
    if (!HasSaved(ledger))
        return false;
    Show(ledger);
    return true;
}

// Saves the ledger and updates the products. Saving may fail, for example because the disk is full. That does no harm,
// because the same changes are made again after the next start.
void PurchaseStoreStandIn::Keep(const StoreLedger& ledger)
{
    HasSaved(ledger);
    Show(ledger);
}

// Draws nothing, despite its name. Copies the receipts and transaction ids from the ledger to the products, where the
// game reads them.
void PurchaseStoreStandIn::Show(const StoreLedger& ledger)
{
    for (const auto& product : _offered) {
        product->Receipt.clear();
        for (const auto& [receipt, status] : ledger.Transactions) {
            if (receipt.ProductId == product->Id && status != State::Deferred) {
                product->TransactionId = receipt.TransactionId;
                product->Receipt = receipt.Sign();
            }
        }
    }
}

void PurchaseStoreStandIn::HandOver(bool withRunningSubscriptions)
{
    for (const auto& [receipt, status] : LoadLedger().Transactions) {
        const StoreProductPtr product = FindProduct(receipt.ProductId);
        const bool isDue = status == State::Open || (status == State::Confirmed && withRunningSubscriptions);
        if (product && isDue && _listener)
            _listener->OnPurchased(product);
    }
}

} // namespace Engine
