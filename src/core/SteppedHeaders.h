#pragma once

// In tests and for pictures, the client's clock does not run by itself, but is moved on step by step. With these two
// headers, such a client and our own server agree on the time.
namespace Engine::SteppedHeaders {

// In every call and request of such a client: its UTC date in ticks. A server in developer mode then uses this date as
// its own.
inline constexpr const char* Clock = "stepped-clock";

// In a reply that a test wants to arrive late: by how many seconds. The server sends it at once, and the client waits
// until this time has passed on its own clock.
inline constexpr const char* HoldBack = "hold-back-seconds";

} // namespace Engine::SteppedHeaders
