#pragma once

#include <string>

#include "core/Codec.h"
#include "core/Preferences.h"
#include "framework/savedata/SaveDataManager.h"

namespace Orvel::SaveData {

// The base of every piece of local state that outlives a run. T is the derived record, whose table names it and its
// stored members:
//
//     struct TipsSaveData : Orvel::SaveData::SaveData<TipsSaveData> {
//         static const RecordTable<TipsSaveData>& Describe();
//         …
//
// What a full disk does not take is kept in memory, and written as soon as there is room; the player is told. A record
// that cannot be put into JSON throws SaveDataSerializeException and leaves the stored entry as it was. A table that
// lists a map is refused: keep it as lists, in the hooks of RecordTable. Main thread only.
template <class T> class SaveData {
public:
    static std::string SaveDataKey() { return SaveDataManager::KeyOf(CodecOf<T>()); }
    static bool IsExist() { return Preferences::Has(SaveDataKey()); }
    static void Delete() { SaveDataManager::Delete(CodecOf<T>()); }

    // What is not stored, be it a member or the whole record, keeps the constructor's value.
    // An entry that cannot be read counts as none, with a warning, and stays until the next Save.
    static T Load()
    {
        T record = T();
        return SaveDataManager::TryLoad(CodecOf<T>(), &record) ? record : T();
    }

    // For what must not be begun anew in silence, such as the login.
    static T LoadOrThrow()
    {
        T record = T();
        SaveDataManager::Load(CodecOf<T>(), &record);
        return record;
    }

    void Save() const { SaveDataManager::Save(CodecOf<T>(), static_cast<const T*>(this)); }
};

} // namespace Orvel::SaveData
