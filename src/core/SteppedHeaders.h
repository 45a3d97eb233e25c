#pragma once

// The two headers with which a client whose clock is stepped and our own server keep in step.
namespace Engine::SteppedHeaders {

// Sent with every call and request: the client's UTC date in ticks, which the server may take for its own.
inline constexpr const char* Clock = "stepped-clock";

// In a reply: the seconds that the server was told to take. The client lets them pass on its own clock.
inline constexpr const char* HoldBack = "hold-back-seconds";

} // namespace Engine::SteppedHeaders
