#include "server/Serve.h"

int main(int count, char** values)
{
    const std::vector<std::string> arguments(values + 1, values + count);
    if (!arguments.empty() && arguments.front() == "--serve")
        return Server::Serve(std::span(arguments).subspan(1));
    return 0;
}
