#pragma once

// Headers by which a client with a stepped clock and our own server agree on the time. A stepped clock does not run by
// itself: a test moves it on step by step.
namespace Engine::SteppedHeaders {

// The UTC date of a client with a stepped clock, in ticks. The client sends it with every call and request. A server in
// developer mode then uses this date instead of its own.
inline constexpr const char* Clock = "stepped-clock";

// The delay of a reply, in seconds. With this header, a test can let a reply arrive late. The server sends the reply at
// once, and the client holds the reply back until the delay has passed on the client's clock.
inline constexpr const char* HoldBack = "hold-back-seconds";

} // namespace Engine::SteppedHeaders
