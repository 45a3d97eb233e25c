#include "live/modes/QuestLivePresenter.h"

#include "core/Json.h"
#include "features/options/AssistOption.h"
#include "features/quests/QuestLive.h"
#include "framework/appbase/Option.h"
#include "framework/scene/DebugStarterBase.h"
#include "live/scene/LiveExit.h"
#include "live/scene/LiveMainPresenter.h"
#include "live/scene/NormalPauseManager.h"
#include "master/quests/QuestMaster.h"
#include "net/ApiClient.h"
#include "shared/api/IQuestService.h"

class QuestLiveDebugStarter : public DebugStarterBase<QuestLivePresenter> {
    Task<> InitializeAsync(Ref<QuestLivePresenter> live) override
    {
        return live->InitializeAsync(QuestBlockMaster::GetList().front(), /*afterRecovery*/ false);
    }
};

REGISTER_COMPONENT(QuestLivePresenter, LiveScreenBase);
REGISTER_COMPONENT(QuestLiveDebugStarter);

Task<> QuestLivePresenter::InitializeAsync(const QuestBlockMaster* master, bool afterRecovery)
{
    const auto startInfo = std::make_shared<LiveStartInfo>(std::make_shared<QuestLive>(master));
    startInfo->Charts = {std::make_shared<ChartModel>(master->Chart())};
    return LiveExit::LeaveOnFailure(startInfo, SetUpAsync(startInfo, master, afterRecovery));
}

Task<> QuestLivePresenter::SetUpAsync(std::shared_ptr<LiveStartInfo> startInfo, const QuestBlockMaster* block,
                                      bool afterRecovery)
{
    // These settings are only for this live. They are not saved.
    FromJsonOverwrite(block->Option()->Data, Option::Current());
    AssistOption::Current().SetStatusCode(block->AssistOption()->StatusCode);

    const auto cards = block->GetCards();
    std::vector<int> clothIds;
    for (const auto& card : cards)
        clothIds.push_back(card->Master()->GetClothCardId(/*useUserCloth*/ false));
    co_await _mainModule->InitializeAsync(startInfo, std::make_shared<NormalPauseManager>(startInfo),
                                          {LiveSkillModel::Of(cards), clothIds});
    _playId = co_await ApiClient::Create<Shared::Services::IQuestService>().StartAsync2(block->Id, afterRecovery);
}

void QuestLivePresenter::OnDestroy()
{
    Option::Discard();
    AssistOption::Discard();
}
