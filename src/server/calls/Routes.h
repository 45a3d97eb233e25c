#pragma once

#include "core/Serializer.h"
#include "server/calls/Call.h"
#include "shared/api/Method.h"
#include "shared/streaminghub/HubMessage.h"

namespace Server {

// Who may call a method.
enum class Access {
    User,   // needs a valid session or, on a room's stream, a connection whose user is known
    Anyone, // anybody may call; if the call has a valid session, the caller is known
};

// All that the server can answer: the game's calls, console commands and pages. Each feature adds its handlers here,
// and the database tables that it needs. README.md shows a complete service.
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

    // The script runs at every start of the server, so it must say "CREATE TABLE IF NOT EXISTS". Once a table is in
    // use, only a migration can change it.
    void Tables(Sql script) { TableScripts.push_back(script); }

    // The script runs once on each database, even on a new one, after all tables were created. Migrations run in the
    // order of their names. So each name begins with the day on which the migration was written: "2026-12-26 count
    // wrong room keys".
    void Migration(std::string name, Sql script);

    // Something that every account must have. `give` runs once for each account, with the account's user as the caller:
    // for new accounts at once, and for older ones at the next start of the server. If there are several parts, they
    // are given in the order of their names.
    void AccountPart(std::string name, Job give);

    // Registers a function that gives the caller progress in one feature, as if they had played for months. The console
    // command `veteran` runs all these functions for one user, who has already got levels, cards, items and results.
    void ForVeterans(Job share) { VeteranShares.push_back(std::move(share)); }

    // `listener` is called for each deed of this type that is reported with Call::Report(). It runs within the call
    // that reports the deed, and in the same transaction.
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

    // `handler` runs when a room's stream has ended, for whatever reason.
    void OnDisconnect(Job handler) { DisconnectHandlers.push_back(std::move(handler)); }

    // Adds a console command. `usage` begins with the command's name. `handler` gets the words after the name. If it
    // throws std::invalid_argument, the console shows the usage.
    void Command(std::string usage, decltype(ConsoleCommand::Handle) handler);

    // Adds a page that the file server shows to anybody, without a login. `path` is for example "/sign-in". `page`
    // returns the page's HTML.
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

    // If the arguments cannot be read, refuses the call as a bad request.
    static void ReadArguments(ByteView bytes, const Codec& codec, void* value);

    template <class Result, class... Parameters, class Handler> static auto Typed(Handler handler)
    {
        static_assert(
            std::is_invocable_r_v<Result, Handler, Call&, Parameters...>,
            "A handler must take a Call& and then the parameters of its method, and return the method's result.");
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

// Each source file that has call handlers, database tables or the like declares a constant of this type. The function
// `describe` adds these handlers and tables to the Routes.
class Service {
public:
    explicit Service(void (*describe)(Routes&));

    static Routes RoutesOfAll();
};

} // namespace Server
