#include "core/Installation.h"
#include "debug/play/GameRun.h"
#include "debug/stories/StoryCheck.h"
#include "server/ServerProcess.h"

#include <unistd.h>

int main(int count, char** values)
{
    const std::vector<std::string> arguments(values + 1, values + count);
    if (!arguments.empty() && arguments.front() == "--serve") {
        // "--serve" takes the place of the program's name, which is always the first argument and which the server
        // skips. So the server only sees the arguments after "--serve".
        execv(Server::ServerProcess::Executable().c_str(), values + 1);
        std::perror("play: cannot start the server, build/bin/yeli-server");
        return 2;
    }

    try {
        if (arguments.size() == 2 && arguments.front() == "--check-stories") {
            const std::vector<std::string> mistakes = StoryCheck(Engine::ContentFolder(), arguments.back()).Run();
            fmt::print(stderr, "{}{}", fmt::join(mistakes, "\n"), mistakes.empty() ? "" : "\n");
            return mistakes.empty() ? 0 : 1;
        }
        return std::make_shared<GameRun>(PlayOptions::Parse(arguments))->Run();
    } catch (const std::exception& error) {
        fmt::print(stderr, "play: {}\n", error.what());
        return 2;
    }
}
