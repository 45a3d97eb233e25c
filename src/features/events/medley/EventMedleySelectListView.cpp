#include "features/events/medley/EventMedleySelectListView.h"

#include "core/Numbers.h"
#include "features/cards/decks/DeckEventView.h"
#include "features/events/medley/SetlistBestView.h"
#include "master/events/EventBonusMasters.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(EventMedleySelectListCell);
REGISTER_COMPONENT(EventMedleySelectListView);

void EventMedleySelectListCell::UpdateData(const EventMedleySelectCellModel& data)
{
    const EventMedleySetlistMaster* setlist = data.Setlist;
    _title->SetText(setlist->Name);
    for (int index = 0; index < _jackets.Count(); ++index) {
        const MusicMaster* music = MusicMaster::GetOrDefault(At(setlist->MusicIds, index));
        _jackets[index]->SetActive(music != nullptr);
        if (music)
            ShowTexture(music->GetTextureAsync(true), _jackets[index]);
    }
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
