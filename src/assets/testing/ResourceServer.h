#pragma once

#include "assets/downloads/RevisionManager.h"
#include "assets/testing/LocalResources.h"
#include "server/ServerProcess.h"

// Runs the real file server, for tests that check the downloading of files. Its folder of resources is empty at first.
// Downloads that fail are retried, as in the game.
class ResourceServer {
public:
    ResourceServer();

    // Publishes the next revision on the server. The client does not learn of it before AnnounceAsync().
    void Publish(const LocalResources::Changes& changes);
    // Tells the client which revision is now current. In the game, the replies of the game server tell this.
    Task<> AnnounceAsync();

    const Orvel::AssetManagement::PublishedRevision& Current() const { return _current; }
    Server::ServerProcess& Process() { return _process; }

private:
    TestResources _resources{TestResources::Start::Empty};
    Server::ServerProcess _process;
    Orvel::AssetManagement::PublishedRevision _current;
};
