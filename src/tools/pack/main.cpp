// yeli-pack [--with-media] RESOURCES ROOT...
//
// Checks the tables, files and bundles in the ROOT folders, and publishes them as the next revision in RESOURCES.

#include "tools/pack/Packer.h"

int main(int count, char** values)
try {
    std::span<char* const> arguments(values + 1, count - 1);
    const bool hasMedia = !arguments.empty() && std::string_view(arguments.front()) == "--with-media";
    arguments = arguments.subspan(hasMedia);
    if (arguments.size() < 2) {
        fmt::print(stderr, "usage: yeli-pack [--with-media] RESOURCES ROOT...\n");
        return 2;
    }

    Packer::Problems problems;
    const bool published =
        Packer::Pack({{arguments.begin() + 1, arguments.end()}, hasMedia, arguments.front()}, problems).has_value();
    for (const std::string& message : problems.Messages())
        fmt::print(stderr, "{}\n", message);
    return published ? 0 : 1;
} catch (const std::exception& error) {
    fmt::print(stderr, "yeli-pack: {}\n", error.what());
    return 1;
}
