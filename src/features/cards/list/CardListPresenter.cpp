#include "features/cards/list/CardListPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/sound/SoundExtensions.h"
#include "features/cards/ISingleCardPresenter.h"
#include "features/cards/OwnedCards.h"
#include "features/cards/list/CardListView.h"
#include "framework/scene/DebugStarterBase.h"
#include "shared/Player.h"

using Shared::Objects::Card;

class CardDetailPresenter;

namespace {

auto MemberList()
{
    return CardListPresenter::Leading(
        Type::Of<CardDetailPresenter>(), [](const Card&) { return true; }, CommonTextType::MemberList,
        std::make_shared<CardListContext>());
}

const SceneLink cardListLink("CardList",
                             [](const LinkItems&) { return SceneLink::With<CardListPresenter>(MemberList()); });

} // namespace

class CardListDebugStarter : public DebugStarterBase<CardListPresenter> {
    Task<> InitializeAsync(Ref<CardListPresenter> screen) override { return MemberList()(screen); }
};

REGISTER_COMPONENT(CardListPresenter, StandardSceneBase);
REGISTER_COMPONENT(CardListDebugStarter);

std::function<Task<>(Ref<CardListPresenter>)> CardListPresenter::Leading(Type presenter,
                                                                         CardListContext::Test condition,
                                                                         CommonTextType title,
                                                                         std::shared_ptr<CardListContext> context)
{
    return [=](Ref<CardListPresenter> screen) {
        auto cards = OwnedCards();
        std::erase_if(cards, [&](const auto& card) { return !condition(*card); });
        const auto open = [presenter](const Card& card) {
            ISingleCardPresenter::LoadAsync(presenter, card.Id).Forget();
        };
        return screen->InitializeAsync(open, std::move(cards), title, context);
    };
}

Task<> CardListPresenter::InitializeAsync(OnSelected onSelected, std::vector<std::shared_ptr<Card>> cards,
                                          CommonTextType title, std::shared_ptr<CardListContext> context)
{
    _titleHeaderModule->UpdateData(CommonTextType::Unit, title);
    _view->Initialize(std::move(cards), std::move(context));
    SoundExtensions::AddSE(_view->OnSelected()).Subscribe(this, [onSelected](const auto& card) { onSelected(*card); });
    return {};
}

Task<> CardListPresenter::FinishOpenAsync()
{
    if (TutorialManager::IsMainTutorial())
        _view->ShowTutorialNavigator();
    return StandardSceneBase::FinishOpenAsync();
}
