#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/cards/list/CardListContext.h"
#include "shared/helpers/CommonTextType.h"

class CardListView;

// Lists cards for the player to choose one.
class CardListPresenter : public StandardSceneBase {
public:
    using OnSelected = std::function<void(const Shared::Objects::Card&)>;

    using StandardSceneBase::InitializeAsync;

    // An initializer that lists those of the player's cards which meet the condition at that time, and leads from each
    // to that screen, an ISingleCardPresenter.
    static std::function<Task<>(Ref<CardListPresenter>)> Leading(Type presenter, CardListContext::Test condition,
                                                                 CommonTextType title,
                                                                 std::shared_ptr<CardListContext> context);

    Task<> InitializeAsync(OnSelected onSelected, std::vector<std::shared_ptr<Shared::Objects::Card>> cards,
                           CommonTextType title, std::shared_ptr<CardListContext> context);
    Task<> FinishOpenAsync() override;

private:
    Wired<CardListView> _view{this, "_view"};
};
