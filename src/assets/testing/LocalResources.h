#pragma once

#include "engine/math/Color.h"
#include "shared/resources/testing/TestResources.h"

// Gives a test that has no server something to download: it makes the RevisionManager, and lets it fetch straight from
// a folder of resources. That begins as what the build has packed. Use it inside an EngineTest.
//
//     LocalResources resources({{"ondemand/tips/Home_00.jpg", LocalResources::Png(4, 2)}});
class LocalResources {
public:
    using Changes = std::map<std::string, std::optional<Bytes>>;

    explicit LocalResources(const Changes& changes = {});

    // Publishes the next revision and steps until the manager has its list. A file without content is withdrawn.
    void Publish(const Changes& changes);

    // A picture file of one colour.
    static Bytes Png(int width, int height, Color color = {});

private:
    TestResources _resources;
};

// From now on every transfer fails, and is tried again as in the game.
void BreakOffAllDownloads();
