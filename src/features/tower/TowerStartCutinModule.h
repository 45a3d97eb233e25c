#pragma once

#include "live/start/LiveStartCutinModuleBase.h"
#include "shared/objects/Card.h"

namespace Engine {
class TextureImage;
}

// The cut-in before a live on a tower: all cards of the deck line up on stairs, and one of them announces the start.
class TowerStartCutinModule : public LiveStartCutinModuleBase {
public:
    using Cards = std::vector<std::shared_ptr<Shared::Objects::Card>>;

    // The task ends once the cut-in has appeared. The cut-in stays until the next change of screen.
    static Task<> ShowAsync(Cards cards, Ref<IModule> caller);

private:
    using LiveStartCutinModuleBase::ShowAsync;

    // Puts one card on each place. Cards for which there is no place are left out, and places without a card are
    // hidden.
    Task<> FillPlacesAsync(Cards cards);

    Wired<TextureImage[]> _renderers{this, "_renderers"};
};
