#include "shared/resources/SongKeys.h"

#include "core/Files.h"
#include "core/Installation.h"
#include "core/Json.h"
#include "core/RecordTable.h"

namespace SongKeys {
namespace {

struct SongKey {
    int MusicId = 0;
    Shared::Services::MusicEncryptInfo Info;

    static const RecordTable<SongKey>& Describe()
    {
        static const RecordTable<SongKey> table{
            "SongKey",
            {0, "MusicId", &SongKey::MusicId},
            {1, "Info", &SongKey::Info},
        };
        return table;
    }
};

} // namespace

Shared::Services::MusicEncryptInfo InfoOf(int musicId)
{
    const auto keys = FromJson<std::vector<SongKey>>(ReadTextFile(ContentFolder() / "settings/SongKeys.json").value());
    const auto found = std::ranges::find(keys, musicId, &SongKey::MusicId);
    return found == keys.end() ? Shared::Services::MusicEncryptInfo{} : found->Info;
}

} // namespace SongKeys
