#pragma once

#include "framework/scene/SceneManager.h"
#include "shared/objects/Card.h"

// A screen about one of the player's own cards.
class ISingleCardPresenter {
public:
    virtual ~ISingleCardPresenter() = default;

    virtual Task<> InitializeAsync(std::shared_ptr<Shared::Objects::Card> card) = 0;

    // Opens the screen for this card. Each time that the player comes back to the screen, the card is looked up again
    // by its id, because a reply of the server may have replaced its record meanwhile. A forward declaration of
    // Presenter is enough.
    template <class Presenter> static Task<> LoadAsync(int cardId) { return LoadAsync(Type::Of<Presenter>(), cardId); }
    static Task<> LoadAsync(Type presenter, int cardId);
};
