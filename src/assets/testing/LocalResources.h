#pragma once

#include "engine/math/Color.h"
#include "shared/resources/testing/TestResources.h"

// Gives a test something to download without a server. Creates the RevisionManager, and lets it download directly from
// a folder. At first, the folder contains the resources that the build has packed for tests. Use it inside an
// EngineTest.
//
//     LocalResources resources({{"ondemand/tips/Home_00.jpg", LocalResources::Png(4, 2)}});
class LocalResources {
public:
    using Changes = std::map<std::string, std::optional<Bytes>>;

    explicit LocalResources(const Changes& changes = {});

    // Publishes the next revision of the resources, with these files added or changed. A file whose value is
    // std::nullopt is removed. Then steps the clock until the RevisionManager has read the new list of files.
    void Publish(const Changes& changes);

    // The content of a PNG file in a single colour.
    static Bytes Png(int width, int height, Color color = {});

private:
    TestResources _resources;
};

// From now on, every download fails. A failed download is tried again, as in the game, but all further attempts fail
// too.
void BreakOffAllDownloads();
