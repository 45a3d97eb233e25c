#pragma once

#include <string>

#include "core/Codec.h"
#include "core/Preferences.h"
#include "framework/savedata/SaveDataManager.h"

namespace Orvel::SaveData {

// The base of records that are kept on the device between two runs of the game. T is the derived record. Its table
// gives the record's name and its stored members:
//
//     struct TipsSaveData : Orvel::SaveData::SaveData<TipsSaveData> {
//         static const RecordTable<TipsSaveData>& Describe();
//         …
//
// When the disk is full, a saved record is kept in memory and written as soon as there is room, and the player is told.
//
// When a record cannot be written as JSON, Save() throws SaveDataSerializeException, and the stored entry stays as it
// was. This also happens when the record contains a map: copy the map to a list in OnBeforeSerialize(), and back in
// OnAfterDeserialize(). Use this class only on the main thread.
template <class T> class SaveData {
public:
    static std::string SaveDataKey() { return SaveDataManager::KeyOf(CodecOf<T>()); }
    static bool IsExist() { return Preferences::Has(SaveDataKey()); }
    static void Delete() { SaveDataManager::Delete(CodecOf<T>()); }

    // Returns the stored record. If members are missing in the stored entry, or if there is no entry, default values
    // are used.
    //
    // An entry that cannot be read is treated as missing, with a warning in the log. It stays stored until the next
    // Save().
    static T Load()
    {
        T record = T();
        return SaveDataManager::TryLoad(CodecOf<T>(), &record) ? record : T();
    }

    // Like Load(), but throws when the entry cannot be read. For records that must not start anew unnoticed, such as
    // the login.
    static T LoadOrThrow()
    {
        T record = T();
        SaveDataManager::Load(CodecOf<T>(), &record);
        return record;
    }

    void Save() const { SaveDataManager::Save(CodecOf<T>(), static_cast<const T*>(this)); }
};

} // namespace Orvel::SaveData
