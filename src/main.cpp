#include "debug/play/GameRun.h"
#include "server/Serve.h"

int main(int count, char** values)
{
    const std::vector<std::string> arguments(values + 1, values + count);
    if (!arguments.empty() && arguments.front() == "--serve")
        return Server::Serve(std::span(arguments).subspan(1));

    try {
        PlayOptions options = PlayOptions::Parse(arguments);
        if (options.help) {
            fmt::print("{}", PlayOptions::Usage);
            return 0;
        }
        return std::make_shared<GameRun>(std::move(options))->Run();
    } catch (const std::exception& error) {
        fmt::print(stderr, "play: {}\n", error.what());
        return 2;
    }
}
