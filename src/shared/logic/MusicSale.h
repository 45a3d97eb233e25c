#pragma once

struct MusicMaster;

namespace Shared::Logic {

// Whether the song shop sells the song now. It does not sell songs that are rewards of stories or quests.
bool IsOnSale(const MusicMaster* music);
// Whether the song shop sells the song now, and also as a gift for another player.
bool CanBeGiven(const MusicMaster* music);

} // namespace Shared::Logic
