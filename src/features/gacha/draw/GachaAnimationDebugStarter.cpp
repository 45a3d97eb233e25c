#include "core/Random.h"
#include "features/gacha/GachaDrawData.h"
#include "features/gacha/draw/GachaAnimationPresenter.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "master/cards/CardMaster.h"
#include "master/gacha/GachaMaster.h"

using namespace Shared::Services;

namespace {

using CardsByRarity = std::map<int, std::vector<int>>;

CardsByRarity GroupCards()
{
    CardsByRarity groups;
    for (const CardMaster* card : CardMaster::Where([](const CardMaster* card) { return card->RarityPrimaryKey > 1; }))
        groups[card->RarityPrimaryKey].push_back(card->Id);
    return groups;
}

// Draws ten random cards. The lowest rarity is left out, and all others are equally probable. Repeats this until at
// least one of the ten cards has the highest rarity.
std::vector<int> DrawTenCards()
{
    static constexpr std::array Rarities{2, 3, 4, RarityMaster::SpecialId};
    const CardsByRarity groups = GroupCards();
    Random& random = Random::Shared();
    for (;;) {
        std::vector<int> cards;
        bool hasRarest = false;
        for (int count = 0; count < 10; ++count) {
            const int rarity = Rarities[random.Int(0, int(Rarities.size()))];
            const std::vector<int>& group = groups.at(rarity);
            cards.push_back(group[random.Int(0, int(group.size()))]);
            hasRarest |= rarity == RarityMaster::SpecialId;
        }
        if (hasRarest)
            return cards;
    }
}

GachaResponse AnswerWith(const std::vector<int>& cardIds)
{
    constexpr int StatusCount = 4;
    constexpr std::size_t MostOwned = 5;
    GachaResponse response;
    for (const int id : cardIds) {
        response.DrawCards.push_back({id, GachaCardStatus(Random::Shared().Int(0, StatusCount))});
        if (response.Cards.size() < MostOwned)
            response.Cards.push_back(std::make_shared<Shared::Objects::Card>(Shared::Objects::Card{.Id = id}));
    }
    return response;
}

} // namespace

// Opens the animation without a real draw: with ten random cards, or with those that the layout lists.
class GachaAnimationDebugStarter : public DebugStarterBase<GachaAnimationPresenter> {
protected:
    Task<> InitializeAsync(Ref<GachaAnimationPresenter> screen) override
    {
        const bool isListed = _useListedIds && !_cardIds->empty();
        const GachaResponse response = AnswerWith(isListed ? *_cardIds : DrawTenCards());
        return screen->InitializeAsync(std::make_shared<GachaDrawData>(response, GachaDrawMaster::First()));
    }

    // A debug start always puts its screen on the back stack. This animation must not stay there, because the player
    // should never come back to it.
    void OnDestroy() override
    {
        const auto isOther = [](Type type) { return type != Type::Of<GachaAnimationPresenter>(); };
        if (std::ranges::any_of(SceneManager::BackSceneStack(), isOther))
            SceneManager::DropSceneStack(isOther);
    }

private:
    Setting<bool> _useListedIds{this, "_useListedIds"};
    Setting<std::vector<int>> _cardIds{this, "_cardIds"};
};

REGISTER_COMPONENT(GachaAnimationDebugStarter);
