#pragma once

#include "engine/tasks/Task.h"

// From so many bytes on, a download is large.
inline std::int64_t AnnouncedDownloadSize = 1 << 20;

enum class LargeDownloads { Announced, Silent };

// Some dates in the tables come round: reads them anew once other turns have begun.
void FollowTurns();

// Brings the device up to the server's revision: downloads what is due, after telling the player when that is much,
// and then empties every cache that could hold old data. Does nothing more when nothing is due.
Task<> FollowRevisionAsync(std::uint32_t revision, LargeDownloads largeDownloads = LargeDownloads::Announced);
