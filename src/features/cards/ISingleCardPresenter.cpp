#include "features/cards/ISingleCardPresenter.h"

#include "features/cards/detail/CardDetailPresenter.h"
#include "features/cards/training/UpgradePresenterBase.h"
#include "shared/Player.h"

namespace {

// The choices that the player has made on the screen: the open tab, and the items for a training. The screen's
// initializer owns this object, so the choices are still there when the player comes back.
struct KeptChoice {
    std::shared_ptr<int> Tab = std::make_shared<int>(0);
    std::shared_ptr<UpgradeChoice> Training = std::make_shared<UpgradeChoice>();
};

Task<> InitializeWithChoiceAsync(Ref<Orvel::Scene::IModule> screen, int cardId, KeptChoice choice)
{
    if (const auto detail = screen.As<CardDetailPresenter>())
        detail->KeepTab(choice.Tab);
    co_await screen.As<ISingleCardPresenter>()->InitializeAsync(Player::Data->Inventory.Cards.at(cardId));
    if (const auto training = screen.As<UpgradePresenterBase>())
        training->KeepChoice(choice.Training);
}

} // namespace

Task<> ISingleCardPresenter::LoadAsync(Type presenter, int cardId)
{
    return SceneManager::LoadSceneAsync(presenter, [cardId, choice = KeptChoice()](Ref<Orvel::Scene::IModule> screen) {
        return InitializeWithChoiceAsync(screen, cardId, choice);
    });
}
