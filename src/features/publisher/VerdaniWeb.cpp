#include "features/publisher/VerdaniWeb.h"

#include "core/Hash.h"
#include "core/ServiceSettings.h"
#include "engine/app/Clock.h"
#include "engine/services/AddressOpener.h"

#include <arpa/inet.h>
#include <netdb.h>
#include <unistd.h>

namespace Verdani {
namespace {

using Escape = std::string (*)(std::string_view value);

// Escapes exactly the characters that the platform expects to be escaped, with lower-case hex digits.
std::string EscapeForPage(std::string_view value)
{
    constexpr std::string_view Reserved = R"(&;:<>=?'/!#%+$,{}|^[]@"\`)";
    std::string escaped;
    for (const char character : value) {
        const auto byte = static_cast<unsigned char>(character);
        if (byte < 32 || byte > 126 || Reserved.contains(character))
            escaped += fmt::format("%{:02x}", byte);
        else
            escaped += character == ' ' ? '+' : character;
    }
    return escaped;
}

// The platform does not unescape the values in a packed query (see PackedAddress), so they are sent as they are. Only
// "&" is escaped, because it would begin a new field of the query. A nickname with "&" therefore arrives with "%26".
std::string EscapeForPacking(std::string_view value)
{
    std::string escaped;
    for (const char character : value)
        escaped += character == '&' ? "%26" : std::string(1, character);
    return escaped;
}

std::string SignedQuery(const VerdaniWeb::Data& data, std::string_view page, Escape escape)
{
    // The platform expects the time of its own zone, UTC+8, whatever the region of the game.
    const std::string time = Clock::UtcNow().AddHours(8).ToString("yyyy-MM-dd HH:mm:ss");
    const std::string signature = ToHex(
        Md5(AsBytes(data.ActionKey + data.Game + data.AccountType + data.Account + data.Token + data.Key + time)));
    return fmt::format("action={}&gamecd={}&accttype={}&account={}&clientip={}&datetime={}&token={}&param1={}&param2={}"
                       "&param3={}&param4={}&param5={}&param6={}&page={}&signature={}&channel={}",
                       data.ActionKey, data.Game, data.AccountType, data.Account, VerdaniWeb::GetLocalIPAddress(),
                       escape(time), data.Token, data.Gameuid, data.ServerId, escape(data.ServerName),
                       escape(data.CharName), data.CharLevel, data.CharId, page, signature, data.Channel);
}

std::string QueryWithDevice(const VerdaniWeb::Data& data, std::string_view page, Escape escape)
{
    return fmt::format("{}&os={}&device={}", SignedQuery(data, page, escape), escape(data.OS), escape(data.Device));
}

std::string Endpoint(std::string_view method)
{
    return fmt::format("{}/VDR_AUTH_WS/authReq.asmx/{}", ServiceSettings::Instance().PublisherSite, method);
}

std::string PackedAddress(std::string_view query)
{
    return Endpoint("InfoAuthPay") + "?act=" + ToBase64Url(AsBytes(query));
}

} // namespace

std::string VerdaniWeb::getHtmlUrl(const Data& data)
{
    return Endpoint("InfoAuthPageV5") + "?" + QueryWithDevice(data, data.ClientVersion, EscapeForPage);
}

void VerdaniWeb::billing(const Data& data)
{
    AddressOpener::Get().OpenWebPage(PackedAddress(QueryWithDevice(data, data.Page, EscapeForPacking)));
}

std::string VerdaniWeb::traceUrl(Data data, std::string advertisingId)
{
    data.Token = std::move(advertisingId);
    return PackedAddress(SignedQuery(data, data.Page, EscapeForPacking));
}

std::string VerdaniWeb::GetLocalIPAddress()
{
    std::array<char, 256> host{};
    addrinfo wanted{};
    wanted.ai_family = AF_INET;
    addrinfo* found = nullptr;
    if (gethostname(host.data(), host.size() - 1) != 0 || getaddrinfo(host.data(), nullptr, &wanted, &found) != 0)
        return {};
    std::array<char, INET_ADDRSTRLEN> text{};
    inet_ntop(AF_INET, &reinterpret_cast<const sockaddr_in*>(found->ai_addr)->sin_addr, text.data(), text.size());
    freeaddrinfo(found);
    return text.data();
}

} // namespace Verdani
