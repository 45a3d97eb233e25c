#include "features/cards/ISingleCardPresenter.h"

#include "features/cards/training/UpgradePresenterBase.h"
#include "shared/Player.h"

static Task<> InitializeWithChoiceAsync(Ref<Orvel::Scene::IModule> screen, int cardId,
                                        std::shared_ptr<UpgradeChoice> choice)
{
    co_await screen.As<ISingleCardPresenter>()->InitializeAsync(Player::Data->Inventory.Cards.at(cardId));
    if (const auto training = screen.As<UpgradePresenterBase>())
        training->KeepChoice(choice);
}

Task<> ISingleCardPresenter::LoadAsync(Type presenter, int cardId)
{
    return SceneManager::LoadSceneAsync(
        presenter, [cardId, choice = std::make_shared<UpgradeChoice>()](Ref<Orvel::Scene::IModule> screen) {
            return InitializeWithChoiceAsync(screen, cardId, choice);
        });
}
