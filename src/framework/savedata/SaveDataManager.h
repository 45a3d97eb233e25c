#pragma once

#include <stdexcept>
#include <string>
#include <string_view>

namespace Engine {
struct Codec;
}

namespace Orvel::SaveData {

// Has the message of the failure that caused it, and that failure nested inside.
class SaveDataSerializeException : public std::runtime_error, public std::nested_exception {
public:
    SaveDataSerializeException(std::string key, const std::string& message)
        : std::runtime_error(message), SaveDataKey(std::move(key))
    {
    }

    std::string SaveDataKey;
};

// Keeps each record as one entry of the preferences: its JSON text, enciphered, in Base64.
class SaveDataManager {
public:
    // Until one of these is called, the configuration's key is used.
    static void SetCipher(std::string_view keyText);
    static void SetCipherFromConfig();

    // Whether most of what is stored was written with another key. A single entry that cannot be read is only damaged.
    static bool IsOfOtherKey();

    // Empties the whole of the preferences; the disk follows with the next flush.
    static void DeleteAll();

    // What SaveData<T> does, for any record.
    static std::string KeyOf(const Codec& type);
    static void Load(const Codec& type, void* record);
    static bool TryLoad(const Codec& type, void* record);
    static void Save(const Codec& type, const void* record);
    static void Delete(const Codec& type);
};

} // namespace Orvel::SaveData
