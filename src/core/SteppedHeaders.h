#pragma once

// Headers by which a client with a stepped clock and our own server agree on the time. A stepped clock does not run by
// itself: a test moves it on step by step.
namespace Engine::SteppedHeaders {

// The UTC date of a client with a stepped clock, in ticks. The client sends it with every call and request. A server in
// developer mode then uses this date instead of its own.
inline constexpr const char* Clock = "stepped-clock";

// A header of replies. It tells a client with a stepped clock for how many seconds of its own time to hold the reply
// back. The server adds this header when a test has ordered a late reply, and sends the reply at once.
inline constexpr const char* HoldBack = "hold-back-seconds";

} // namespace Engine::SteppedHeaders
