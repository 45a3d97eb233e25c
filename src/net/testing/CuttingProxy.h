#pragma once

#include "server/system/Descriptor.h"

#include <atomic>
#include <climits>
#include <thread>

// Stands between a client and a server on the loopback, and loses the connection when it is told to. It carries one
// connection at a time: a new one ends the former.
class CuttingProxy {
public:
    explicit CuttingProxy(const std::string& serverAddress);

    std::string Address() const;

    // So many TLS records get through, those of both directions counted together, and half of the next. Both ends
    // act on whole records only, so there are no other points at which a cut could make a difference.
    void CutNextConnectionAfter(int records) { _nextAllowance = records; }

private:
    void Run(const std::stop_token& stop);
    // One record. False when the connection is over.
    bool Forward(const Server::Descriptor& from, const Server::Descriptor& to);

    int _serverPort;
    Server::Descriptor _listener;
    std::atomic<int> _nextAllowance = INT_MAX;
    int _allowance = 0;
    std::jthread _thread;
};
