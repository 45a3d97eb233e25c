#include "features/events/medley/EventMedleySelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "assets/sound/SoundExtensions.h"
#include "features/events/common/EventEndedPopup.h"
#include "features/events/common/EventStarter.h"
#include "features/events/medley/EventMedleyLive.h"
#include "features/events/medley/EventMedleySelectListView.h"
#include "features/medley/difficulty/MedleyDifficultySelectPresenter.h"
#include "framework/scene/DebugStarterBase.h"
#include "live/start/LiveStartInfo.h"
#include "master/events/EventBonusMasters.h"
#include "master/items/StockMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IEventMedleyService.h"
#include "ui/effects/TextureExtensions.h"

using namespace Shared::Services;

REGISTER_COMPONENT(EventMedleySelectPresenter, EventSceneBase);

Task<> EventMedleySelectPresenter::InitializeAsync(const EventMaster* master)
{
    _master = master;
    _titleHeaderModule->UpdateData(CommonTextType::Event, CommonTextType::ChallengeMusicMedleySelect);
    // This screen opens only while the event accepts points, which is what IsPointAggregateTerm() checks. The server
    // answers the call until the event ends, so an answer alone is not enough.
    const auto reply = co_await Outcome(ApiClient::Create<IEventMedleyService>().GetSetlistRankingsAsync(master->Id));
    if (IsEventOver(reply) || (reply && !EventMasterExtensions::IsPointAggregateTerm(master))) {
        co_await EventEndedPopup::ShowAsync(master);
        co_await CancelHere();
    }
    const SetlistRankingData& rankings = *reply;

    _eventPoint->SetNumber(rankings.EventPoint);
    _ticketNum->SetAmount(Player::GetStockNum(master->StockId));
    ShowTexture(StockMaster::Get(master->StockId)->GetFramelessIconAsync(), _ticketIcon);

    _listView->Initialize();
    _listView->SetList(EventMedleySelectCellModel::CreateCellModels(master, rankings, /*isForceUnlock*/ false));
    SoundExtensions::AddSE(_listView->OnSelected()).Subscribe(this, [master](const EventMedleySelectCellModel& chosen) {
        const auto startInfo = std::make_shared<LiveStartInfo>(std::make_shared<EventMedleyLive>(chosen.Setlist));
        startInfo->BackSceneAvailableTerm = master;
        MedleyDifficultySelectPresenter::Load(chosen.Setlist->MusicIds, startInfo);
    });
}

namespace {

class EventMedleySelectDebugStarter : public DebugStarterBase<EventMedleySelectPresenter> {
    Task<> InitializeAsync(Ref<EventMedleySelectPresenter> screen) override
    {
        co_await screen->InitializeAsync(co_await BeginEventAsync(EventType::Medley));
    }
};

} // namespace

REGISTER_COMPONENT(EventMedleySelectDebugStarter);
