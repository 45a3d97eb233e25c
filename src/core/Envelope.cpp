#include "core/Envelope.h"

#include <lz4.h>

#include "core/MessagePack.h"

namespace Engine {
namespace {

using Form = MessagePackReader::Form;

constexpr std::int8_t BlockArrayExtension = 98;
constexpr std::int8_t SingleBlockExtension = 99;
constexpr std::size_t BlockSize = 1 << 20;
// The highest compression ratio that LZ4 can reach. A block that claims a higher one is damaged.
constexpr std::uint64_t MaxRatio = 255;

struct Block {
    std::uint64_t PlainSize;
    ByteView Packed;
};

Bytes Compress(ByteView plain)
{
    Bytes packed(LZ4_compressBound(plain.size()));
    packed.resize(LZ4_compress_default(AsText(plain).data(), reinterpret_cast<char*>(packed.data()), plain.size(),
                                       packed.size()));
    return packed;
}

Bytes Unpack(const std::vector<Block>& blocks, std::uint64_t mostBytes)
{
    std::uint64_t total = 0;
    for (const Block& block : blocks) {
        if (block.PlainSize > mostBytes - total || block.Packed.size() > LZ4_MAX_INPUT_SIZE)
            throw SerializationError("The compressed data is too large");
        if (block.PlainSize > block.Packed.size() * MaxRatio)
            throw SerializationError("The compressed data is damaged");
        total += block.PlainSize;
    }

    Bytes plain(total);
    char* target = reinterpret_cast<char*>(plain.data());
    for (const Block& block : blocks) {
        const int size = LZ4_decompress_safe(AsText(block.Packed).data(), target, block.Packed.size(), block.PlainSize);
        if (std::cmp_not_equal(size, block.PlainSize))
            throw SerializationError("The compressed data is damaged");
        target += size;
    }
    return plain;
}

std::optional<MessagePackReader> PayloadOf(MessagePackReader& reader, std::int8_t type)
{
    if (reader.NextForm() != Form::Extension)
        return std::nullopt;
    const MessagePackReader::Extension extension = reader.ReadExtension();
    return extension.Type == type ? std::optional(MessagePackReader(extension.Payload)) : std::nullopt;
}

} // namespace

Bytes WrapInEnvelope(ByteView plain)
{
    MessagePackWriter lengths;
    MessagePackWriter blocks;
    std::size_t count = 0;
    for (; !plain.empty(); ++count) {
        const ByteView block = plain.first(std::min(plain.size(), BlockSize));
        lengths.WriteUnsigned(block.size());
        blocks.WriteBytes32(Compress(block));
        plain = plain.subspan(block.size());
    }

    MessagePackWriter envelope;
    envelope.WriteArrayHeader(count + 1);
    envelope.WriteExtension(BlockArrayExtension, lengths.Take());
    envelope.WriteRaw(blocks.Take());
    return envelope.Take();
}

std::optional<Bytes> OpenEnvelope(ByteView bytes, std::uint64_t mostBytes)
{
    MessagePackReader reader(bytes);
    if (reader.NextForm() != Form::Array) {
        std::optional<MessagePackReader> single = PayloadOf(reader, SingleBlockExtension);
        if (!single)
            return std::nullopt;
        const std::uint64_t size = single->ReadUnsigned();
        return Unpack({{size, single->Rest()}}, mostBytes);
    }

    const std::size_t count = reader.ReadArrayHeader();
    std::optional<MessagePackReader> lengths = count > 0 ? PayloadOf(reader, BlockArrayExtension) : std::nullopt;
    if (!lengths)
        return std::nullopt;
    std::vector<Block> blocks;
    while (blocks.size() < count - 1)
        blocks.push_back({lengths->ReadUnsigned(), reader.ReadBytes()});
    return Unpack(blocks, mostBytes);
}

} // namespace Engine
