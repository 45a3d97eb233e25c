#include "core/StoreReceipt.h"

#include "core/Hash.h"
#include "core/Json.h"
#include "core/RecordTable.h"
#include "core/ServiceSettings.h"

namespace Engine {
namespace {

std::string SignatureOf(std::string_view body)
{
    return ToBase64Url(HmacSha256(AsBytes(ServiceSettings::Instance().StoreReceiptKey), AsBytes(body)));
}

} // namespace

std::string StoreReceipt::Sign() const
{
    const std::string body = ToBase64Url(AsBytes(ToJson(*this)));
    return body + "." + SignatureOf(body);
}

std::optional<StoreReceipt> StoreReceipt::Verify(std::string_view text)
{
    const std::size_t dot = text.find('.');
    if (dot == std::string_view::npos)
        return std::nullopt;
    const std::string_view body = text.substr(0, dot);
    if (!SecretsEqual(AsBytes(text.substr(dot + 1)), AsBytes(SignatureOf(body))))
        return std::nullopt;
    return FromJson<StoreReceipt>(AsText(FromBase64Url(body).value()));
}

const RecordTable<StoreReceipt>& StoreReceipt::Describe()
{
    static const RecordTable<StoreReceipt> table{
        "StoreReceipt",
        {"ProductId", &StoreReceipt::ProductId},
        {"TransactionId", &StoreReceipt::TransactionId},
        {"PurchaseDate", &StoreReceipt::PurchaseDate},
        {"Expiry", &StoreReceipt::Expiry},
    };
    return table;
}

} // namespace Engine
