#include "core/ArchiveFile.h"

#include <fmt/format.h>

#include "core/Serializer.h"

namespace Engine {

std::optional<ArchiveFile> ArchiveFile::Open(Bytes bytes)
{
    ArchiveFile archive;
    MessagePackReader reader(bytes);
    try {
        ReadValue(reader, CodecOf<decltype(_index)>(), &archive._index);
    } catch (const SerializationError&) {
        return std::nullopt;
    }

    // The last entry must end exactly at the end of the file. This rejects files that were cut short, and nearly all
    // files that are not archives.
    std::uint64_t end = 0;
    for (const auto& [name, entry] : archive._index) {
        const auto& [type, place, length] = entry;
        end = std::max(end, std::uint64_t{place} + length);
    }
    if (end != reader.Rest().size())
        return std::nullopt;

    bytes.erase(bytes.begin(), bytes.end() - end);
    archive._entries = std::move(bytes);
    return archive;
}

std::string ArchiveFile::TypeOf(std::string_view name) const
{
    const Entry* entry = _index.Find(std::string(name));
    return entry ? std::get<std::string>(*entry) : "";
}

std::optional<ByteView> ArchiveFile::Find(std::string_view name, std::string_view wantedType) const
{
    const Entry* entry = _index.Find(std::string(name));
    if (!entry)
        return std::nullopt;
    const auto& [type, place, length] = *entry;
    if (!wantedType.empty() && type != wantedType)
        return std::nullopt;
    return ByteView(_entries).subspan(place, length);
}

void ArchiveFile::Add(std::string_view name, std::string_view type, ByteView bytes)
{
    if (!std::in_range<std::uint32_t>(_entries.size() + bytes.size()))
        throw std::length_error("An archive must be smaller than 4 GB");
    if (!_index.try_emplace(std::string(name), std::string(type), _entries.size(), bytes.size()).second)
        throw std::invalid_argument(fmt::format("The archive already has an entry {}", name));
    Append(_entries, bytes);
}

Bytes ArchiveFile::Write() const
{
    Bytes bytes = SerializePlain(_index);
    Append(bytes, _entries);
    return bytes;
}

} // namespace Engine
