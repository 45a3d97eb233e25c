#include "features/events/medley/MedleyEventSpecificSelectView.h"

#include "engine/text/Label.h"
#include "features/cards/decks/DeckEventView.h"
#include "features/events/common/EventEndedPopup.h"
#include "features/events/medley/EventSpecificSelectPopup.h"
#include "features/events/medley/SetlistBestView.h"
#include "features/events/specific/EventSpecificSelectSaveData.h"
#include "features/medley/MedleyJacketsView.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "master/events/EventBonusMasters.h"
#include "net/ApiClient.h"
#include "shared/api/IEventMedleyService.h"

using Shared::Services::IEventMedleyService;

REGISTER_COMPONENT(MedleyEventSpecificSelectView, EventSpecificSelectView);

Task<> MedleyEventSpecificSelectView::InitializeAsync(const EventMaster* eventMaster,
                                                      const IParameterBonusMaster* bonusMaster)
{
    _changeSetlistButton->SetActive(false);
    const auto rankings =
        co_await Outcome(ApiClient::Create<IEventMedleyService>().GetSetlistRankingsAsync(eventMaster->Id));
    if (IsEventOver(rankings))
        co_return SetActive(false);
    if (!rankings)
        SetActive(false);
    rankings.Rethrow();

    const auto setlists = EventMedleySelectCellModel::CreateCellModels(eventMaster, *rankings, /*isForceUnlock*/ true);
    if (setlists.empty())
        co_return SetActive(false);
    const auto* settled = dynamic_cast<const EventMedleySetlistMaster*>(bonusMaster);
    const int wanted = settled ? settled->PrimaryKey() : EventSpecificSelectSaveData::Load().AggregationId;
    const auto current = std::ranges::find(
        setlists, wanted, [](const EventMedleySelectCellModel& model) { return model.Setlist->PrimaryKey(); });
    OnPress(this, _changeSetlistButton, [this, setlists] { return ChangeAsync(setlists); });
    Show(current == setlists.end() ? setlists.front() : *current);
}

Task<> MedleyEventSpecificSelectView::ChangeAsync(std::vector<EventMedleySelectCellModel> setlists)
{
    const auto chosen = co_await OpenPopupAsync<EventSpecificSelectPopup>(std::move(setlists));
    if (!chosen)
        co_return;
    EventSpecificSelectSaveData choice;
    choice.AggregationId = chosen->Setlist->PrimaryKey();
    choice.Save();
    Show(*chosen);
}

void MedleyEventSpecificSelectView::Show(const EventMedleySelectCellModel& current)
{
    const EventMedleySetlistMaster* setlist = current.Setlist;
    _changeSetlistButton->SetActive(true);
    _targetNameText->SetText(setlist->Name);
    _jackets->SetData(setlist->MusicIds);
    _best->SetData(current.RankInfo);
    _deckEventView->SetData(setlist);
    _onChangeSpecific.Emit(setlist);
}
