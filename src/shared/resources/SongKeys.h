#pragma once

#include "shared/services/MusicRecords.h"

// Which songs are enciphered, and with what: content/settings/SongKeys.json. The build locks a song's bank with the
// key, and the server tells it to the players. The client must not look here.
namespace SongKeys {

// A song that is not listed has the key 0.
Shared::Services::MusicEncryptInfo InfoOf(int musicId);

} // namespace SongKeys
