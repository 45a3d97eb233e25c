#pragma once

#include "core/Bytes.h"

#include <grpcpp/grpcpp.h>

namespace Engine {

inline grpc::ByteBuffer ToBuffer(const Bytes& bytes)
{
    const grpc::Slice slice(bytes.data(), bytes.size());
    return {&slice, 1};
}

inline Bytes FromBuffer(const grpc::ByteBuffer& buffer)
{
    grpc::Slice slice;
    return buffer.DumpToSingleSlice(&slice).ok() ? Bytes(slice.begin(), slice.end()) : Bytes();
}

} // namespace Engine
