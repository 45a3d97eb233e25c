#pragma once

#include "core/Record.h"

namespace Engine {

// An event that the game reports, with the token that the attribution service has issued for it.
struct AttributionEvent {
    std::string Name;
    std::string Token;

    static const RecordTable<AttributionEvent>& Describe();
};

// An article that the game sells in the store, with the title and the price that the store shows.
struct StoreArticle {
    std::string Id;
    std::string Title;
    double Price = 0;

    static const RecordTable<StoreArticle>& Describe();
};

// Settings for outside services such as the store, and for the stand-ins that take their place. The build writes the
// settings file, from content/settings/Services.json and the keys of this installation. The server reads the same file,
// to verify the store's receipts.
struct ServiceSettings {
    std::string DeviceModel;
    std::string OSVersion;
    // The program that opens a URL outside the game, and the URL schemes that it may open besides http and https.
    std::string AddressCommand;
    std::vector<std::string> AddressSchemes;
    // Only pages from these hosts may send messages to the game when they are shown in a web view.
    std::vector<std::string> WebViewHosts;

    std::string InstallAttributionKey;
    // Identifies this game to the event attribution service. When it is empty, the service is not started.
    std::string AttributionAppToken;
    std::vector<AttributionEvent> AttributionEvents;

    // The publisher's support pages, as "https://host".
    std::string SupportSite;

    // The publisher's member and billing pages are on `PublisherSite`, which is written as "https://host". They know
    // this game by `PublisherGameCode`. The keys sign the requests: one for the member pages, one for the billing
    // pages, and one for counting installations.
    std::string PublisherSite;
    std::string PublisherGameCode;
    std::string PublisherMemberKey;
    std::string PublisherBillingKey;
    std::string PublisherTraceKey;

    std::string StoreCurrency;
    std::vector<StoreArticle> StoreArticles;
    int StoreSubscriptionDays = 0;
    std::string StoreReceiptKey;

    // Reads the settings file at the first call, and throws when the file is missing. Changing the settings does not
    // change the file.
    static ServiceSettings& Instance();

    static const RecordTable<ServiceSettings>& Describe();
};

} // namespace Engine
