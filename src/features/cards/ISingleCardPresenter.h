#pragma once

#include "framework/scene/SceneManager.h"
#include "shared/objects/Card.h"

// A screen about one of the player's own cards.
class ISingleCardPresenter {
public:
    virtual ~ISingleCardPresenter() = default;

    virtual Task<> InitializeAsync(std::shared_ptr<Shared::Objects::Card> card) = 0;

    // Opens the screen `Presenter` for the card with this id. The card is looked up again whenever the player comes
    // back to the screen, because the server may have replaced the card's data meanwhile. The caller only needs a
    // forward declaration of `Presenter`.
    template <class Presenter> static Task<> LoadAsync(int cardId) { return LoadAsync(Type::Of<Presenter>(), cardId); }
    static Task<> LoadAsync(Type presenter, int cardId);
};
