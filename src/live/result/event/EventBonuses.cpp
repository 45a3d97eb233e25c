#include "live/result/event/EventBonuses.h"

#include "master/events/EventBonusMasters.h"
#include "shared/helpers/AsyncTaskHelper.h"
#include "shared/objects/Deck.h"

#include <numbers>

int CardBonusPercentOf(int eventId, const Shared::Services::LiveResult& result)
{
    const auto* bonus = EventSpecificBonusMaster::GetOrDefault(eventId);
    int percent = 0;
    for (int index = 0; bonus && index < std::min<int>(result.Cards.size(), Shared::Objects::Deck::MainCardInDeckCount);
         ++index)
        percent += bonus->GetPointBonusPercent(result.Cards[index]->Master());
    return percent;
}

Task<> PulseAsync(Component& owner, std::vector<Ref<Rect>> marks, float duration)
{
    constexpr float Swell = 0.2f;
    return AsyncTaskHelper::SetIntervalAsync(owner, duration, [marks = std::move(marks)](float progress) {
        for (const Ref<Rect>& mark : marks)
            mark->SetScale(1 + Swell * std::sin(std::numbers::pi_v<float> * progress));
    });
}
