#pragma once

#include "live/start/LiveStartCutinModuleBase.h"
#include "shared/objects/Card.h"

namespace Engine {
class TextureImage;
}

// The whole deck of a tower lines up on the stairs, and one of its cards calls the start.
class TowerStartCutinModule : public LiveStartCutinModuleBase {
public:
    using Cards = std::vector<std::shared_ptr<Shared::Objects::Card>>;

    // Done when it has come in. It stays until the next change of screen.
    static Task<> ShowAsync(Cards cards, Ref<IModule> caller);

private:
    using LiveStartCutinModuleBase::ShowAsync;

    // Cards beyond the places are left out, and so are places beyond the cards.
    Task<> FillPlacesAsync(Cards cards);

    Wired<TextureImage[]> _renderers{this, "_renderers"};
};
