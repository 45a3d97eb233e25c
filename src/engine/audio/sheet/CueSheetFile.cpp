#include "engine/audio/sheet/CueSheetFile.h"

#include "core/RecordTable.h"
#include "core/Serializer.h"

#include <openssl/evp.h>
#include <openssl/sha.h>

namespace Engine {
namespace {

constexpr std::string_view Mark = "YCUE";
constexpr std::size_t CounterSize = 16;

using Digest = std::array<std::uint8_t, SHA256_DIGEST_LENGTH>;

Digest DigestOf(ByteView bytes)
{
    Digest digest;
    SHA256(bytes.data(), bytes.size(), digest.data());
    return digest;
}

// Encrypts and decrypts, which is the same operation in counter mode.
Bytes ApplyKeyStream(ByteView bytes, std::uint64_t key, ByteView counter)
{
    std::array<std::uint8_t, sizeof key> keyBytes;
    for (std::size_t i = 0; i < keyBytes.size(); ++i)
        keyBytes[i] = static_cast<std::uint8_t>(key >> 8 * i);

    Bytes result(bytes.size());
    int written = 0;
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                  EVP_CIPHER_CTX_free);
    if (!EVP_EncryptInit_ex(context.get(), EVP_aes_256_ctr(), nullptr, DigestOf(keyBytes).data(), counter.data())
        || !EVP_EncryptUpdate(context.get(), result.data(), &written, bytes.data(), static_cast<int>(bytes.size())))
        throw std::runtime_error("The cue sheet cannot be encrypted or decrypted");
    return result;
}

bool IsPlain(ByteView bytes)
{
    return AsText(bytes).starts_with(Mark);
}

bool IsSound(const CueSheetFile::Entry& entry, std::int64_t soundBytes)
{
    return (entry.Coding == CueCoding::Flac || entry.Coding == CueCoding::Opus) && entry.Category >= 0
           && entry.Category < SoundCategory::Count && entry.LoopStart >= 0 && entry.LoopStart < entry.LoopEnd
           && entry.LoopEnd <= entry.SampleCount && entry.Offset >= 0 && entry.Size > 0
           && entry.Size <= soundBytes - entry.Offset;
}

} // namespace

const RecordTable<CueSheetFile::Entry>& CueSheetFile::Entry::Describe()
{
    static const RecordTable<Entry> table{
        "CueSheetEntry",
        {0, "Id", &Entry::Id},
        {1, "Name", &Entry::Name},
        {2, "LengthMs", &Entry::LengthMs},
        {3, "Category", &Entry::Category},
        {4, "LoopStart", &Entry::LoopStart},
        {5, "LoopEnd", &Entry::LoopEnd},
        {6, "Coding", &Entry::Coding},
        {7, "SampleCount", &Entry::SampleCount},
        {8, "Offset", &Entry::Offset},
        {9, "Size", &Entry::Size},
    };
    return table;
}

CueSheetFile CueSheetFile::Read(ByteView bytes, std::uint64_t key)
{
    Bytes deciphered;
    if (!IsPlain(bytes) && key != 0 && bytes.size() > CounterSize) {
        deciphered = ApplyKeyStream(bytes.subspan(CounterSize), key, bytes.first(CounterSize));
        bytes = deciphered;
    }
    if (!IsPlain(bytes))
        throw std::runtime_error("This file is not a cue sheet, or it is encrypted with another key");

    CueSheetFile file;
    MessagePackReader reader(bytes.subspan(Mark.size()));
    ReadValue(reader, CodecOf<std::vector<Entry>>(), &file.Entries);
    const ByteView sounds = reader.Rest();
    file.Sounds.assign(sounds.begin(), sounds.end());

    for (const Entry& entry : file.Entries)
        if (!IsSound(entry, std::ssize(sounds)))
            throw std::runtime_error(fmt::format("Cue {} of this cue sheet is damaged", entry.Id));
    return file;
}

Bytes CueSheetFile::Write(std::uint64_t key) const
{
    Bytes plain = ToBytes(Mark);
    Append(plain, SerializePlain(Entries));
    Append(plain, Sounds);
    if (key == 0)
        return plain;

    // The initial counter is a hash of the content. So it differs between sheets that have the same key, and an
    // unchanged sheet gives the same file in every build.
    const Digest digest = DigestOf(plain);
    const ByteView counter = ByteView(digest).first(CounterSize);
    Bytes enciphered(counter.begin(), counter.end());
    Append(enciphered, ApplyKeyStream(plain, key, counter));
    return enciphered;
}

} // namespace Engine
