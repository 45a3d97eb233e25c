#pragma once

#include "engine/tasks/Task.h"

// In bytes. A download of this size or more counts as large, so the player is told before it begins.
inline std::int64_t AnnouncedDownloadSize = 1 << 20;

enum class LargeDownloads { Announced, Silent };

// Some rows of the tables, such as those of events, have dates that come round again (see RecurringDate). If a new turn
// has begun since the tables were read, this drops the cached tables, so that they are read anew with the new dates.
void FollowTurns();

// Brings the device up to the server's revision: downloads the files that are missing or out of date, and then empties
// every cache that could hold old data. If no file is due, the caches are kept. The player is told of a large download
// first, unless it is to be silent.
Task<> FollowRevisionAsync(std::uint32_t revision, LargeDownloads largeDownloads = LargeDownloads::Announced);
