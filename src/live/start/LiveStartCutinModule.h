#pragma once

#include "live/start/LiveStartCutinModuleBase.h"

struct CardMaster;

namespace Engine {
class TextureImage;
}

namespace Shared::Objects {
struct Card;
}

// The cut-in before a live: the characters of the deck's main cards step forward, and one of them calls out the start.
// In a room, these are the characters of one card of each player.
class LiveStartCutinModule : public LiveStartCutinModuleBase {
public:
    // The task ends when the cut-in covers the screen. The cut-in stays there until the next screen opens.
    static Task<> ShowAsync(std::vector<const CardMaster*> cards, Ref<IModule> caller);
    static Task<> ShowAsync(const std::vector<std::shared_ptr<Shared::Objects::Card>>& cards, Ref<IModule> caller);

private:
    using LiveStartCutinModuleBase::ShowAsync;

    // A slot stays empty when there is no card for it, or when the card's picture cannot be loaded.
    Task<> FillSlotsAsync(std::vector<const CardMaster*> cards);

    Wired<Node> _raidObject{this, "_raidObject"};
    Wired<TextureImage[]> _charaImages{this, "_charaImages"};
    Wired<TextureImage[]> _nameImages{this, "_nameImages"};
};
