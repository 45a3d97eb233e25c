#pragma once

#include "server/system/Descriptor.h"

#include <atomic>
#include <climits>
#include <thread>

// A proxy between a client and a server on the same machine. It can cut the connection at a chosen point. It carries
// one connection at a time: a new connection ends the one before.
class CuttingProxy {
public:
    explicit CuttingProxy(const std::string& serverAddress);

    std::string Address() const;

    // Cuts each connection that begins after this call. The first `records` TLS records pass, counted in both
    // directions together, and the next record is cut in the middle. It makes no difference where in the record the cut
    // is, because both ends act only on whole records.
    void CutConnectionsAfter(int records) { _nextAllowance = records; }

private:
    void Run(const std::stop_token& stop);
    // Forwards one TLS record. Returns false when the connection is over.
    bool Forward(const Server::Descriptor& from, const Server::Descriptor& to);

    int _serverPort;
    Server::Descriptor _listener;
    std::atomic<int> _nextAllowance = INT_MAX;
    int _allowance = 0;
    std::jthread _thread;
};
