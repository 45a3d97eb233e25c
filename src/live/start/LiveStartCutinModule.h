#pragma once

#include "live/start/LiveStartCutinModuleBase.h"

struct CardMaster;

namespace Engine {
class TextureImage;
}

namespace Shared::Objects {
struct Card;
}

// The deck's four step up, and one of them calls the start.
class LiveStartCutinModule : public LiveStartCutinModuleBase {
public:
    // Done when it has come in. It stays until the next change of screen.
    static Task<> ShowAsync(std::vector<const CardMaster*> cards, Ref<IModule> caller);
    static Task<> ShowAsync(const std::vector<std::shared_ptr<Shared::Objects::Card>>& cards, Ref<IModule> caller);

private:
    using LiveStartCutinModuleBase::ShowAsync;

    // A slot without a card, or without its picture, stays empty.
    Task<> FillSlotsAsync(std::vector<const CardMaster*> cards);

    Wired<Node> _raidObject{this, "_raidObject"};
    Wired<TextureImage[]> _charaImages{this, "_charaImages"};
    Wired<TextureImage[]> _nameImages{this, "_nameImages"};
};
