#pragma once

#include "core/Codec.h"

namespace Server {

// People write these texts, so a member that the record does not have is taken for a slip.
void ReadServerText(std::string_view text, const Codec& codec, void* value);
void ReadServerContent(std::string_view fileName, const Codec& codec, void* value);

// What the planners decide and no client needs to know: a record in content/server/, in the file T::FileName. It is
// read when it is first needed; a file that is missing or wrong throws.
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
