#include "framework/plugins/URLScheme.h"

#include "framework/plugins/PluginReceiver.h"

#include <cctype>

namespace Orvel::Plugins {

namespace {

bool BeginsWithScheme(std::string_view uri)
{
    const auto end = std::ranges::find_if_not(uri, [](unsigned char letter) {
        return std::isalnum(letter) || letter == '+' || letter == '-' || letter == '.';
    });
    return end != uri.end() && *end == ':' && std::isalpha(static_cast<unsigned char>(uri.front()));
}

} // namespace

Stream<std::string> URLScheme::OnOpen()
{
    return PluginReceiver::AddReceiver<URLScheme>()->_opened;
}

void URLScheme::URLSchemeReceiver(const std::string& uri)
{
    if (!BeginsWithScheme(uri))
        throw std::invalid_argument("The application was opened with a text that is not an address");
    _opened.Emit(uri);
}

} // namespace Orvel::Plugins
