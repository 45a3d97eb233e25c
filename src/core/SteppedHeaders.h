#pragma once

// Headers by which a client with a stepped clock and our own server agree on the time. A stepped clock does not run by
// itself: a test moves it on step by step.
namespace Engine::SteppedHeaders {

// The UTC date of a client with a stepped clock, in ticks. The client sends it with every call and request. A server in
// developer mode then uses this date instead of its own.
inline constexpr const char* Clock = "stepped-clock";

// Sent with a reply that a test wants to arrive late: the delay in seconds. The server sends the reply at once, and the
// client holds it back until this time has passed on the client's clock.
inline constexpr const char* HoldBack = "hold-back-seconds";

} // namespace Engine::SteppedHeaders
