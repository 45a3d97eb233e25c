#pragma once

#include <functional>

namespace httplib {
struct Request;
struct Response;
} // namespace httplib

namespace Server {

struct Certificates;

// Starts to answer GET and HEAD requests over TLS on the loopback, in the background and until the process ends.
// Returns the port. A request can be a few kilobytes long, and cannot have a body. Each connection has a thread of its
// own. When there are too many connections, the one that has been silent for longest is closed.
//
// httplib only parses the requests and formats the responses. Its own server would read requests of any size, and idle
// connections would occupy its threads.
int ServeWebRequests(const Certificates& certificates, int port,
                     std::function<void(const httplib::Request&, httplib::Response&)> answer);

} // namespace Server
