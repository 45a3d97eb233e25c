#include "features/cards/ISingleCardPresenter.h"

#include "shared/Player.h"

Task<> ISingleCardPresenter::LoadAsync(Type presenter, int cardId)
{
    return SceneManager::LoadSceneAsync(presenter, [cardId](Ref<Orvel::Scene::IModule> screen) {
        return screen.As<ISingleCardPresenter>()->InitializeAsync(Player::Data->Inventory.Cards.at(cardId));
    });
}
