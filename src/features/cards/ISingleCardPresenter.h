#pragma once

#include "framework/scene/SceneManager.h"
#include "shared/objects/Card.h"

// A screen about one of the player's own cards.
class ISingleCardPresenter {
public:
    virtual ~ISingleCardPresenter() = default;

    virtual Task<> InitializeAsync(std::shared_ptr<Shared::Objects::Card> card) = 0;

    // The card is looked up anew on every return, for a reply may have replaced its record meanwhile.
    // A declaration of the presenter is enough.
    template <class Presenter> static Task<> LoadAsync(int cardId) { return LoadAsync(Type::Of<Presenter>(), cardId); }
    static Task<> LoadAsync(Type presenter, int cardId);
};
