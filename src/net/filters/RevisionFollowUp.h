#pragma once

#include "engine/tasks/Task.h"

// In bytes. A download of this size or more counts as large, so the player is told before it begins.
inline std::int64_t AnnouncedDownloadSize = 1 << 20;

enum class LargeDownloads { Announced, Silent };

// Some rows of the tables, such as those of events, have dates that recur (see RecurringDate). If a new turn has begun
// since the tables were read, drops the cached tables, so that the next access reads them with the new dates.
void FollowTurns();

// Brings the device up to the server's revision: downloads the files that are missing or out of date, and then empties
// every cache that could hold old data. If nothing has to be downloaded, the caches are kept. A large download is
// announced to the player first, unless `largeDownloads` is Silent.
Task<> FollowRevisionAsync(std::uint32_t revision, LargeDownloads largeDownloads = LargeDownloads::Announced);
