#pragma once

#include "shared/services/MusicRecords.h"

// The keys with which the sound of some songs is encrypted, from content/settings/SongKeys.json. The build encrypts the
// sound, and the server sends the key to players. The client must not use this file.
namespace SongKeys {

// For a song that is not in the list, the key is 0, and its sound is not encrypted.
Shared::Services::MusicEncryptInfo InfoOf(int musicId);

} // namespace SongKeys
