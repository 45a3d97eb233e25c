#include "features/events/raid/RaidEventSpecificSelectView.h"

#include "features/cards/decks/DeckEventView.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(RaidEventSpecificSelectView, EventSpecificSelectView);

Task<> RaidEventSpecificSelectView::InitializeAsync(const EventMaster* eventMaster,
                                                    const IParameterBonusMaster* bonusMaster)
{
    const auto* boss = dynamic_cast<const RaidBossMaster*>(bonusMaster);
    if (!boss || !boss->IsValidTerm())
        boss = RaidBossMaster::GetCurrent(eventMaster->Id);
    if (!boss)
        co_return SetActive(false);

    _deckEventView->SetData(boss);
    _onChangeSpecific.Emit(boss);
    std::vector<Task<>> pictures;
    pictures.push_back(TextureExtensions::BindAsync(boss->GetResultTextureAsync(), _bossImage));
    pictures.push_back(TextureExtensions::BindAsync(boss->GetNameTextureAsync(), _bossNameImage));
    co_await WhenAll(std::move(pictures));
}
