#pragma once

#include <string>
#include <string_view>
#include <utility>

namespace Server {

// Owns a file descriptor of the operating system.
class Descriptor {
public:
    Descriptor() = default;
    // Takes what a system call returned; throws with `what` and the system's reason when that failed.
    Descriptor(int number, std::string_view what);
    Descriptor(Descriptor&& other) noexcept : _number(std::exchange(other._number, -1)) {}
    Descriptor& operator=(Descriptor other) noexcept;
    ~Descriptor();

    int Number() const { return _number; }

    // For a library that closes it itself.
    int Release() { return std::exchange(_number, -1); }

    // Both end when the other side has closed. A line comes without its line break.
    std::string ReadAll() const;
    std::string ReadLine() const;

    // For sockets. A peer that has gone is no error.
    void Send(std::string_view text) const;

private:
    int _number = -1;
};

} // namespace Server
