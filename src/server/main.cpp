#include "server/Serve.h"

#include <vector>

int main(int count, char** values)
{
    return Server::Serve(std::vector<std::string>(values + 1, values + count));
}
