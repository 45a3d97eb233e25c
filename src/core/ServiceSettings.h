#pragma once

#include "core/Record.h"

namespace Engine {

// An event of the game, and the token that the attribution service has issued for it.
struct AttributionEvent {
    std::string Name;
    std::string Token;

    static const RecordTable<AttributionEvent>& Describe();
};

// Something that the store sells for the game, as it was entered at the store.
struct StoreArticle {
    std::string Id;
    std::string Title;
    double Price = 0;

    static const RecordTable<StoreArticle>& Describe();
};

// What the stand-ins for outside services go by. The build makes its file from content/settings/Services.json and
// this installation's keys; the server reads it too, to check the store's receipts.
struct ServiceSettings {
    std::string DeviceModel;
    std::string OSVersion;
    // The program that is given an address to open, and the schemes that it may get besides http and https.
    std::string AddressCommand;
    std::vector<std::string> AddressSchemes;
    // The hosts whose pages may send messages from a web view.
    std::vector<std::string> WebViewHosts;

    // What the install attribution knows this game by.
    std::string InstallAttributionKey;
    // Without a token of the game's, the attribution of events is not started.
    std::string AttributionAppToken;
    std::vector<AttributionEvent> AttributionEvents;

    // "https://host" of the publisher's support pages.
    std::string SupportSite;

    // "https://host" of the publisher's member and billing pages, the game's code there, and each action's key.
    std::string PublisherSite;
    std::string PublisherGameCode;
    std::string PublisherMemberKey;
    std::string PublisherBillingKey;
    std::string PublisherTraceKey;

    std::string StoreCurrency;
    std::vector<StoreArticle> StoreArticles;
    int StoreSubscriptionDays = 0;
    std::string StoreReceiptKey;

    // Read at the first call; changes touch only this copy. Throws when the file is missing.
    static ServiceSettings& Instance();

    static const RecordTable<ServiceSettings>& Describe();
};

} // namespace Engine
