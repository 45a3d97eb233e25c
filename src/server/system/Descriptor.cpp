#include "server/system/Descriptor.h"

#include <sys/socket.h>
#include <system_error>
#include <unistd.h>

namespace Server {

Descriptor::Descriptor(int number, std::string_view what) : _number(number)
{
    if (number < 0)
        throw std::system_error(errno, std::generic_category(), std::string(what));
}

Descriptor& Descriptor::operator=(Descriptor other) noexcept
{
    std::swap(_number, other._number);
    return *this;
}

Descriptor::~Descriptor()
{
    if (_number >= 0)
        close(_number);
}

std::string Descriptor::ReadAll() const
{
    std::string text;
    char piece[4096];
    for (ssize_t size; (size = TEMP_FAILURE_RETRY(read(_number, piece, sizeof piece))) > 0;)
        text.append(piece, size);
    return text;
}

std::string Descriptor::ReadLine() const
{
    std::string text;
    for (char character; TEMP_FAILURE_RETRY(read(_number, &character, 1)) == 1 && character != '\n';)
        text += character;
    return text;
}

void Descriptor::Send(std::string_view text) const
{
    while (!text.empty()) {
        const auto sent = TEMP_FAILURE_RETRY(send(_number, text.data(), text.size(), MSG_NOSIGNAL));
        if (sent <= 0)
            return;
        text.remove_prefix(sent);
    }
}

} // namespace Server
