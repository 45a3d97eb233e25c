#include "framework/savedata/SaveDataManager.h"

#include "core/Json.h"
#include "core/Log.h"
#include "core/Preferences.h"
#include "core/RecordTable.h"
#include "engine/base/OnExit.h"
#include "engine/services/Toast.h"
#include "engine/tasks/Waits.h"
#include "shared/Config.h"

namespace Orvel::SaveData {
namespace {

std::optional<Cipher> cipher;

const Cipher& TheCipher()
{
    if (!cipher)
        SaveDataManager::SetCipherFromConfig();
    return *cipher;
}

Bytes Decipher(const std::string& stored)
{
    const std::optional<Bytes> message = FromBase64(stored);
    if (!message)
        throw SerializationError("The stored entry is not valid Base64");
    return TheCipher().Decrypt(*message);
}

// Decrypting with a wrong key sometimes succeeds, but returns garbage. So the text must also begin like a JSON object.
bool IsReadable(const std::string& stored)
{
    try {
        return AsText(Decipher(stored)).starts_with('{');
    } catch (const std::exception&) {
        return false;
    }
}

// True while CatchUpAsync tries again every few seconds to write the preferences.
bool isCatchingUp = false;

bool HasFlushed()
{
    try {
        Preferences::Flush();
        return true;
    } catch (const std::system_error& error) {
        if (!isCatchingUp)
            LOG_WARNING("The preferences could not be saved, and are only in memory until the next attempt: {}",
                        error.what());
        return false;
    }
}

Task<> CatchUpAsync()
{
    constexpr float PauseSeconds = 5;
    isCatchingUp = true;
    const OnExit end([] { isCatchingUp = false; });
    OnExit tryAtProgramsEnd([] { HasFlushed(); });
    // Waits a frame, because the data may have been saved while scenes were being destroyed. No toast can be shown at
    // that moment.
    co_await NextFrame();
    Toast::Get().Show("設定和登入資料還沒能存檔：儲存空間不足，或資料夾無法寫入。");
    do
        co_await Delay(PauseSeconds, TimeBase::Real);
    while (!HasFlushed());
    tryAtProgramsEnd.Cancel();
}

// Writes the preferences, or tries again later if the disk is full. The caller is not told, because hardly any caller
// could do something about a full disk.
void FlushNowOrLater()
{
    if (!HasFlushed() && !isCatchingUp)
        CatchUpAsync().Forget();
}

} // namespace

void SaveDataManager::SetCipher(std::string_view keyText)
{
    cipher = Cipher::FromKeyText(keyText);
}

void SaveDataManager::SetCipherFromConfig()
{
    cipher = Config::Instance().SaveDataCipher();
}

bool SaveDataManager::IsOfOtherKey()
{
    const std::vector<std::string> entries = Preferences::Values();
    const std::size_t readable = std::ranges::count_if(entries, IsReadable);
    const std::size_t unreadable = entries.size() - readable;
    return unreadable > 1 && unreadable > readable;
}

void SaveDataManager::DeleteAll()
{
    Preferences::DeleteAll();
}

std::string SaveDataManager::KeyOf(const Codec& type)
{
    return ToBase64(AsBytes(type.Record().Name()));
}

void SaveDataManager::Load(const Codec& type, void* record)
{
    const std::string stored = Preferences::Get(KeyOf(type));
    if (stored.empty())
        return;
    try {
        ReadJson(AsText(Decipher(stored)), type, record);
    } catch (const std::exception& cause) {
        throw SaveDataSerializeException(KeyOf(type), cause.what());
    }
}

bool SaveDataManager::TryLoad(const Codec& type, void* record)
{
    try {
        Load(type, record);
        return true;
    } catch (const SaveDataSerializeException& error) {
        LOG_WARNING("{} cannot be read, so the game starts with a new one: {}", type.Record().Name(), error.what());
        return false;
    }
}

void SaveDataManager::Save(const Codec& type, const void* record)
{
    try {
        Preferences::Set(KeyOf(type), ToBase64(TheCipher().Encrypt(AsBytes(WriteJson(type, record)))));
    } catch (const std::exception& cause) {
        throw SaveDataSerializeException(KeyOf(type), cause.what());
    }
    FlushNowOrLater();
}

void SaveDataManager::Delete(const Codec& type)
{
    Preferences::Delete(KeyOf(type));
    FlushNowOrLater();
}

} // namespace Orvel::SaveData
