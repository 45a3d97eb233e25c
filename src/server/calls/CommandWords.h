#pragma once

#include <cstdint>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

namespace Server {

class Call;

// The words that follow the name of a console command.
using CommandWords = std::vector<std::string>;

// Throws an exception unless the words were understood. The console then shows how to use the command.
inline void Expect(bool isUnderstood)
{
    if (!isUnderstood)
        throw std::invalid_argument("not understood");
}

template <class T> T Expect(std::optional<T> value)
{
    Expect(value.has_value());
    return *value;
}

// Returns the id of the user whom the word names. Throws if there is no such user.
std::int64_t ExpectUser(Call& call, const std::string& word);

} // namespace Server
