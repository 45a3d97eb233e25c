#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/cards/list/CardListContext.h"
#include "shared/helpers/CommonTextType.h"

class CardListView;

// The screen that lists cards for the player to choose one.
class CardListPresenter : public StandardSceneBase {
public:
    using OnSelected = std::function<void(const Shared::Objects::Card&)>;

    using StandardSceneBase::InitializeAsync;

    // Returns an initializer for this screen. Each time that the screen opens, it lists the player's cards that meet
    // the condition at that time. A tap on a card opens the screen `presenter`, which must be an ISingleCardPresenter.
    static std::function<Task<>(Ref<CardListPresenter>)> Leading(Type presenter, CardListContext::Test condition,
                                                                 CommonTextType title,
                                                                 std::shared_ptr<CardListContext> context);

    Task<> InitializeAsync(OnSelected onSelected, std::vector<std::shared_ptr<Shared::Objects::Card>> cards,
                           CommonTextType title, std::shared_ptr<CardListContext> context);
    Task<> FinishOpenAsync() override;

private:
    Wired<CardListView> _view{this, "_view"};
};
