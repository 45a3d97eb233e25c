#include "core/ServiceSettings.h"

#include "core/Files.h"
#include "core/Installation.h"
#include "core/Json.h"
#include "core/RecordTable.h"

namespace Engine {
namespace {

ServiceSettings Load()
{
    const std::filesystem::path file = BuildFolder() / "Services.json";
    const std::optional<std::string> text = ReadTextFile(file, IfMissing::Silent);
    if (!text)
        throw std::runtime_error(fmt::format("{} is missing. Run ./play or ./test, which create it", file.string()));
    return FromJson<ServiceSettings>(*text);
}

} // namespace

const RecordTable<AttributionEvent>& AttributionEvent::Describe()
{
    static const RecordTable<AttributionEvent> table{
        "AttributionEvent",
        {"Name", &AttributionEvent::Name},
        {"Token", &AttributionEvent::Token},
    };
    return table;
}

const RecordTable<StoreArticle>& StoreArticle::Describe()
{
    static const RecordTable<StoreArticle> table{
        "StoreArticle",
        {"Id", &StoreArticle::Id},
        {"Title", &StoreArticle::Title},
        {"Price", &StoreArticle::Price},
    };
    return table;
}

ServiceSettings& ServiceSettings::Instance()
{
    static ServiceSettings instance = Load();
    return instance;
}

const RecordTable<ServiceSettings>& ServiceSettings::Describe()
{
    static const RecordTable<ServiceSettings> table{
        "ServiceSettings",
        {"DeviceModel", &ServiceSettings::DeviceModel},
        {"OSVersion", &ServiceSettings::OSVersion},
        {"AddressCommand", &ServiceSettings::AddressCommand},
        {"AddressSchemes", &ServiceSettings::AddressSchemes},
        {"WebViewHosts", &ServiceSettings::WebViewHosts},
        {"InstallAttributionKey", &ServiceSettings::InstallAttributionKey},
        {"AttributionAppToken", &ServiceSettings::AttributionAppToken},
        {"AttributionEvents", &ServiceSettings::AttributionEvents},
        {"SupportSite", &ServiceSettings::SupportSite},
        {"PublisherSite", &ServiceSettings::PublisherSite},
        {"PublisherGameCode", &ServiceSettings::PublisherGameCode},
        {"PublisherMemberKey", &ServiceSettings::PublisherMemberKey},
        {"PublisherBillingKey", &ServiceSettings::PublisherBillingKey},
        {"PublisherTraceKey", &ServiceSettings::PublisherTraceKey},
        {"StoreCurrency", &ServiceSettings::StoreCurrency},
        {"StoreArticles", &ServiceSettings::StoreArticles},
        {"StoreSubscriptionDays", &ServiceSettings::StoreSubscriptionDays},
        {"StoreReceiptKey", &ServiceSettings::StoreReceiptKey},
    };
    return table;
}

} // namespace Engine
