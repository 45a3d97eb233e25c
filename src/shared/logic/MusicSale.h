#pragma once

struct MusicMaster;

namespace Shared::Logic {

// Whether the shop has the song now. What a story or a quest gives is not sold.
bool IsOnSale(const MusicMaster* music);
// The same, also as a gift for somebody else.
bool CanBeGiven(const MusicMaster* music);

} // namespace Shared::Logic
