#pragma once

#include "assets/downloads/RevisionManager.h"
#include "assets/testing/LocalResources.h"
#include "server/ServerProcess.h"

// The real file server over a folder of resources that begins empty, for the tests of downloading itself.
// As in the game, every transfer that fails is tried again.
class ResourceServer {
public:
    ResourceServer();

    // The server has a new revision. The client does not know yet.
    void Publish(const LocalResources::Changes& changes);
    // What a reply of the game server does: it tells the current revision.
    Task<> AnnounceAsync();

    const Orvel::AssetManagement::PublishedRevision& Current() const { return _current; }
    Server::ServerProcess& Process() { return _process; }

private:
    TestResources _resources{TestResources::Start::Empty};
    Server::ServerProcess _process;
    Orvel::AssetManagement::PublishedRevision _current;
};
