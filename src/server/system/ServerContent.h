#pragma once

#include "core/Codec.h"

namespace Server {

// Both functions read JSON that was written by hand. So they throw if the JSON has a member that the record does not
// have, because that must be a typing error.
void ReadServerText(std::string_view text, const Codec& codec, void* value);
void ReadServerContent(std::string_view fileName, const Codec& codec, void* value);

// Returns the content of the file T::FileName in content/server/. Such files hold what the game's designers decide and
// clients do not download, such as drops. The file is read on first use. If it is missing or wrong, this throws.
template <class T> const T& ServerContent()
{
    static const T content = [] {
        T read;
        ReadServerContent(T::FileName, CodecOf<T>(), &read);
        return read;
    }();
    return content;
}

} // namespace Server
