#include "features/events/medley/EventMedleySelectListView.h"

#include "features/cards/decks/DeckEventView.h"
#include "features/events/medley/SetlistBestView.h"
#include "features/medley/MedleyJacketsView.h"
#include "master/events/EventBonusMasters.h"
#include "master/items/StockMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(EventMedleySelectListCell);
REGISTER_COMPONENT(EventMedleySelectListView);

void EventMedleySelectListCell::UpdateData(const EventMedleySelectCellModel& data)
{
    const EventMedleySetlistMaster* setlist = data.Setlist;
    _title->SetText(setlist->Name);
    _jackets->SetData(setlist->MusicIds);
    _best->SetData(data.RankInfo);
    ShowWhatIsMissing(data);
    _deckEventView->SetData(setlist);
}

void EventMedleySelectListCell::ShowWhatIsMissing(const EventMedleySelectCellModel& data)
{
    const bool lacksTickets = data.IsUnlocked() && !data.IsAffordable();
    _playButton->SetInteractable(data.IsUnlocked() && data.IsAffordable());
    _pointShortageText->SetActive(!data.IsUnlocked());
    _pointShortageText->SetText(Format(CommonTextType::UnlockWhenEventPointAbove, data.Setlist->RequiredPoint));
    _resourceShortageText->GetNode()->Parent()->SetActive(lacksTickets);
    _resourceShortageText->SetText(Format(CommonTextType::CanChallengeWhen, data.EventMaster->StockAmountPerUse));
    if (lacksTickets)
        ShowTexture(StockMaster::Get(data.EventMaster->StockId)->GetFramelessIconAsync(), _resourceIcon);
}
