#pragma once

struct MusicMaster;

namespace Shared::Logic {

// Whether the song shop sells the song now. It does not sell songs that are rewards of stories or quests.
bool IsOnSale(const MusicMaster* music);
// Whether players can buy the song in the song shop now as a gift for another player. Some songs that are on sale
// cannot be given.
bool CanBeGiven(const MusicMaster* music);

} // namespace Shared::Logic
