#pragma once

#include <filesystem>

// Keeps a picture of each screen and popup, of the first time that it has come to rest, and lists the texts on them
// that are cut off.
class Album : public Owner {
public:
    explicit Album(std::filesystem::path folder);

private:
    void Await(std::string name);
    void Look();

    std::filesystem::path _folder;
    std::string _awaited;
    double _awaitedSince = 0;
};
