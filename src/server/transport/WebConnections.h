#pragma once

#include <functional>

namespace httplib {
struct Request;
struct Response;
} // namespace httplib

namespace Server {

struct Certificates;

// Answers GET and HEAD over TLS on the loopback for the rest of the process, and returns the port. The library only
// parses and formats: left to itself it would read requests of any size, and let idle connections hold its threads.
// Here a request is a head of a few kilobytes, each connection has a thread, and when they are too many, the one that
// has been silent for longest is closed.
int ServeWebRequests(const Certificates& certificates, int port,
                     std::function<void(const httplib::Request&, httplib::Response&)> answer);

} // namespace Server
