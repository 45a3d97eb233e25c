#pragma once

#include <stdexcept>
#include <string>
#include <string_view>

namespace Engine {
struct Codec;
}

namespace Orvel::SaveData {

// Thrown when a record cannot be read or saved. The nested exception is the error that caused this, and has the same
// message.
class SaveDataSerializeException : public std::runtime_error, public std::nested_exception {
public:
    SaveDataSerializeException(std::string key, const std::string& message)
        : std::runtime_error(message), SaveDataKey(std::move(key))
    {
    }

    std::string SaveDataKey;
};

// Stores each record as one entry of the preferences: its JSON text, encrypted, in Base64.
class SaveDataManager {
public:
    // Both functions set the key that encrypts the entries. Until one of the functions is called, the key of the
    // configuration is used.
    static void SetCipher(std::string_view keyText);
    static void SetCipherFromConfig();

    // Whether the stored entries were written with another key. That is assumed when most of them cannot be read; a
    // single unreadable entry is just damaged.
    static bool IsOfOtherKey();

    // Deletes all save data. The file on disk only changes at the next Preferences::Flush().
    static void DeleteAll();

    // The functions behind SaveData<T>, for records of any type.
    static std::string KeyOf(const Codec& type);
    static void Load(const Codec& type, void* record);
    static bool TryLoad(const Codec& type, void* record);
    static void Save(const Codec& type, const void* record);
    static void Delete(const Codec& type);
};

} // namespace Orvel::SaveData
