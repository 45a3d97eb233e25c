#pragma once

#include "core/Serializer.h"
#include "server/calls/Call.h"
#include "shared/api/Method.h"
#include "shared/streaminghub/HubMessage.h"

namespace Server {

// Who may call a method.
enum class Access {
    User,   // a valid session; on a room's stream, a connection that has been given its user
    Anyone, // the call has a user if the session happens to be valid
};

// What the server answers to: every feature enters its tables and handlers here. See README.md for a whole service.
class Routes {
public:
    struct Route {
        std::string Name;
        Access Who;
        std::function<Bytes(Call&, ByteView arguments)> Handle;
        bool UsesRequestToken = false;
    };

    struct ConsoleCommand {
        std::string Usage;
        std::function<std::string(Call&, const std::vector<std::string>& words)> Handle;
    };

    using Page = std::function<std::string(Call&, const std::map<std::string, std::string>& parameters)>;

    using Job = std::function<void(Call&)>;

    // Run at every start, so it says "CREATE TABLE IF NOT EXISTS". Once it has landed, only a migration changes it.
    void Tables(Sql script) { TableScripts.push_back(script); }

    // Run once on each database, new ones too, after the tables and in the order of the names, which begin with the
    // day on which they were written: "2026-12-26 count wrong room keys".
    void Migration(std::string name, Sql script);

    // Something that every account is to have. `give` runs once for each, as that user: when the account is made, or
    // for one from before at the server's next start. They run in the order of their names.
    void AccountPart(std::string name, Job give);

    // A feature's share of what the console's "veteran" gives. It runs as that user, who has levels, cards, items and
    // results by then.
    void ForVeterans(Job share) { VeteranShares.push_back(std::move(share)); }

    // `listener` takes the Call& and each deed of that type that is reported, as a part of that call.
    template <class Deed> void OnProgress(std::function<void(Call&, const Deed&)> listener)
    {
        ProgressListeners.emplace(typeid(Deed), [listener = std::move(listener)](Call& call, const void* deed) {
            listener(call, *static_cast<const Deed*>(deed));
        });
    }

    // The handler takes a Call& and then the method's parameters, and returns the method's result.
    template <class Result, class... Parameters, class Handler>
    void On(const Shared::Services::Method<Result(Parameters...)>& method, Handler handler, Access who = Access::User)
    {
        Add(Route{method.Path, who, Typed<Result, Parameters...>(std::move(handler)),
                  method.Mark == Shared::Services::UseRequestToken});
    }

    template <class Result, class... Parameters, class Handler>
    void On(const Shared::StreamingHub::HubMethod<Result(Parameters...)>& method, Handler handler,
            Access who = Access::User)
    {
        Add(method.Id, Route{method.Name, who, Typed<Result, Parameters...>(std::move(handler))});
    }

    // A room's stream has ended, for whatever reason.
    void OnDisconnect(Job handler) { DisconnectHandlers.push_back(std::move(handler)); }

    // `usage` begins with the command's name. The handler gets the words behind the name, and throws
    // std::invalid_argument to have the usage shown.
    void Command(std::string usage, decltype(ConsoleCommand::Handle) handler);

    // HTML that the file server shows to anyone under `path`, such as "/sign-in".
    void OnPage(std::string path, Page page) { Pages.emplace(std::move(path), std::move(page)); }

    std::vector<Sql> TableScripts;
    std::map<std::string, Sql> Migrations;
    std::map<std::string, Job> AccountParts;
    std::vector<Job> VeteranShares;
    std::multimap<std::type_index, std::function<void(Call&, const void* deed)>> ProgressListeners;
    std::map<std::string, Route, std::less<>> Methods;
    std::map<std::int32_t, Route> HubMethods;
    std::vector<Job> DisconnectHandlers;
    std::map<std::string, ConsoleCommand> Commands;
    std::map<std::string, Page> Pages;

private:
    void Add(Route route);
    void Add(std::int32_t methodId, Route route);

    // Arguments that cannot be read are the caller's fault.
    static void ReadArguments(ByteView bytes, const Codec& codec, void* value);

    template <class Result, class... Parameters, class Handler> static auto Typed(Handler handler)
    {
        static_assert(std::is_invocable_r_v<Result, Handler, Call&, Parameters...>,
                      "A handler takes a Call& and the parameters of its method, and returns the method's result.");
        return [handler = std::move(handler)](Call& call, ByteView bytes) {
            using Value = Shared::Services::ArgumentValue<Parameters...>;
            typename Value::Type value{};
            ReadArguments(bytes, CodecOf<typename Value::Type>(), &value);
            const auto run = [&](auto&&... arguments) -> Result { return handler(call, std::move(arguments)...); };
            if constexpr (std::is_void_v<Result>) {
                std::apply(run, Value::Unpack(std::move(value)));
                return Serialize(Nil());
            } else {
                return Serialize(std::apply(run, Value::Unpack(std::move(value))));
            }
        };
    }
};

// A constant of this type at the end of a file makes that file's service part of the server.
class Service {
public:
    explicit Service(void (*describe)(Routes&));

    static Routes RoutesOfAll();
};

} // namespace Server
