#include "features/cards/illust/PremiumCardManager.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "features/cards/illust/PremiumCard.h"

using Shared::Objects::Card;

PremiumCardInstance::~PremiumCardInstance()
{
    if (Scene)
        Destroy(Scene->GetNode());
}

std::shared_ptr<PremiumCardInstance> PremiumCardManager::GetOrCreate(const Card& card)
{
    // Each scene is moved to a place of its own, so that the cameras of the other scenes do not see it.
    constexpr float YOffset = -15;
    constexpr int MaxCount = 100;
    static int count = 0;
    static std::map<int, std::weak_ptr<PremiumCardInstance>> instances;

    if (auto present = instances[card.Id].lock(); present && present->Scene)
        return present;
    const Ref<PremiumCard> scene = Instantiate(Layouts::Load<PremiumCard>("PremiumCard"));
    scene->Initialize(card);
    scene->GetTransform()->Move({0, YOffset * static_cast<float>(++count % MaxCount), 0});
    auto instance = std::make_shared<PremiumCardInstance>(scene);
    instances[card.Id] = instance;
    return instance;
}

Task<std::shared_ptr<Texture>> CardIllustSource::LoadAsync(const Card& card)
{
    if (card.IllustType != CardIllustType::MaxLimitBreak) {
        Rest();
        return card.LoadCardImageAsync();
    }
    _premiumCard = PremiumCardManager::GetOrCreate(card);
    _premiumCard->Scene->SetActive(true);
    return _premiumCard->Scene->LoadAsync();
}

void CardIllustSource::Rest()
{
    if (_premiumCard.use_count() == 1)
        _premiumCard->Scene->SetActive(false);
}
