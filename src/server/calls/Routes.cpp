#include "server/calls/Routes.h"

#include "server/calls/RequestLimits.h"

namespace Server {

namespace {

std::vector<void (*)(Routes&)>& Descriptions()
{
    static std::vector<void (*)(Routes&)> descriptions;
    return descriptions;
}

template <class Map>
void AddOnce(Map& map, typename Map::key_type key, std::string name, typename Map::mapped_type value)
{
    if (!map.try_emplace(std::move(key), std::move(value)).second)
        throw std::logic_error(name + " has two handlers");
}

} // namespace

void Routes::Migration(std::string name, Sql script)
{
    AddOnce(Migrations, name, name, script);
}

void Routes::AccountPart(std::string name, Job give)
{
    AddOnce(AccountParts, name, name, std::move(give));
}

void Routes::Command(std::string usage, decltype(ConsoleCommand::Handle) handler)
{
    const std::string name = usage.substr(0, usage.find_first_of(" :"));
    AddOnce(Commands, name, name, {std::move(usage), std::move(handler)});
}

void Routes::Add(Route route)
{
    AddOnce(Methods, route.Name, route.Name, route);
}

void Routes::Add(std::int32_t methodId, Route route)
{
    AddOnce(HubMethods, methodId, route.Name, route);
}

void Routes::ReadArguments(ByteView bytes, const Codec& codec, void* value)
{
    try {
        RequestLimits::Check(bytes, RequestLimits::ArgumentBytes);
        Deserialize(bytes, codec, value);
    } catch (const SerializationError&) {
        std::throw_with_nested(Refusal(Shared::Services::ApiStatusCode::BadRequest, "The arguments cannot be read"));
    }
}

Service::Service(void (*describe)(Routes&))
{
    Descriptions().push_back(describe);
}

Routes Service::RoutesOfAll()
{
    Routes routes;
    for (const auto describe : Descriptions())
        describe(routes);
    return routes;
}

} // namespace Server
