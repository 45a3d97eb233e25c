#pragma once

#include <cstdint>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

namespace Server {

class Call;

// The words behind the name of a console's command.
using CommandWords = std::vector<std::string>;

// What is not understood has the command's usage shown.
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

// The id that the word names. Throws when nobody has it.
std::int64_t ExpectUser(Call& call, const std::string& word);

} // namespace Server
