#include "features/quests/QuestLive.h"

#include "master/quests/QuestMaster.h"
#include "net/ApiClient.h"
#include "shared/api/IQuestService.h"

using namespace Shared::Services;

class QuestMapPresenter;

int QuestLive::GetDeckPower(const LiveStartInfo&) const
{
    return QuestBlockMaster->DeckPower;
}

Shared::Objects::Club QuestLive::GetClub() const
{
    return QuestBlockMaster->GetClub();
}

std::optional<ChartSectionType> QuestLive::Section() const
{
    return QuestBlockMaster->ChartSection;
}

bool QuestLive::HasSucceeded(const ScoreData& score) const
{
    return QuestBlockMaster->IsSuccess(score);
}

Task<LiveResult> QuestLive::FinishAsync(LiveFinishRequest request)
{
    LiveResult result = co_await ApiClient::Create<IQuestService>().FinishAsync(request);
    result.Cards = QuestBlockMaster->GetCards();
    co_return result;
}

Type QuestLive::BackSceneType() const
{
    return Type::Of<QuestMapPresenter>();
}
