#include "features/events/poker/EventPokerModule.h"

#include "assets/sound/SoundExtensions.h"
#include "features/events/EventTermFilters.h"
#include "features/events/common/EventCommonButtonsView.h"
#include "features/events/common/EventEndedPopup.h"
#include "features/events/common/EventRanks.h"
#include "features/events/poker/EventPokerCardCheckPopup.h"
#include "features/events/poker/EventPokerFoldPopup.h"
#include "features/events/poker/TrumpCard.h"
#include "features/events/ranking/EventRankingPresenter.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/events/EventAggregationMaster.h"

using namespace Shared::Services;

class LiveModeSelectPresenter;

REGISTER_COMPONENT(EventPokerModule, FadeModuleBase);

Task<> EventPokerModule::InitializeAsync(std::shared_ptr<EventPokerData> data, const EventMaster* master,
                                         Ref<EventCommonButtonsView> buttonContainer, EventInfo info)
{
    using namespace EventMasterExtensions;
    PointAggregateTermFilter(SoundExtensions::AddSE(_liveButton->OnClick), master).Subscribe(this, [] {
        SceneManager::BackToAsync<LiveModeSelectPresenter>().Forget();
    });
    TermFilter(SoundExtensions::AddSE(_cardCheckButton->OnClick), master).Subscribe(this, [=] {
        OpenPopupAsync<EventPokerCardCheckPopup>(master, *data).Forget();
    });
    TrumpCard::ShowHand(_cards, data->DrawCards);
    ShowCoinRanking(master, buttonContainer, info);
    OnPress(this, _foldButton, [this, data, master]() -> Task<> {
        if (EventEndedPopup::ShowIfCounting(master))
            return {};
        return OpenPopupAsync<EventPokerFoldPopup>(master, std::vector<Ref<TrumpCard>>(_cards), data, nullptr);
    });
    return {};
}

void EventPokerModule::ShowCoinRanking(const EventMaster* master, Ref<EventCommonButtonsView> buttonContainer,
                                       const EventInfo& info)
{
    const auto* chips = master->GetAggregation(EventAggregationType::EngineSpecific);
    _coinRankingButton->SetActive(chips != nullptr);
    if (!chips)
        return;
    OnPress(this, _coinRankingButton, [master, id = chips->Id] {
        if (!EventEndedPopup::ShowIfCounting(master))
            EventRankingPresenter::Load(master, id);
    });
    const auto* mine = FindRank(info.EventData->Ranks, chips->Id);
    ShowRank(_rankText, master, mine ? mine->Rank : 0);
    buttonContainer->AddButton(_coinRankingButton);
}
