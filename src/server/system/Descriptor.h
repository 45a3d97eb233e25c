#pragma once

#include <string>
#include <string_view>
#include <utility>

namespace Server {

// Owns a file descriptor of the operating system.
class Descriptor {
public:
    Descriptor() = default;
    // `number` is what a system call has returned. If that call has failed, the constructor throws an error with `what`
    // and the system's reason.
    Descriptor(int number, std::string_view what);
    Descriptor(Descriptor&& other) noexcept : _number(std::exchange(other._number, -1)) {}
    Descriptor& operator=(Descriptor other) noexcept;
    ~Descriptor();

    int Number() const { return _number; }

    // Gives the descriptor away, for a library that closes it itself.
    int Release() { return std::exchange(_number, -1); }

    // ReadAll() reads until the other side closes the connection. ReadLine() reads up to the next line break, which it
    // leaves out, or until the other side closes.
    std::string ReadAll() const;
    std::string ReadLine() const;

    // Sends the text through a socket. Stops without an error when the other side has closed the connection.
    void Send(std::string_view text) const;

private:
    int _number = -1;
};

} // namespace Server
