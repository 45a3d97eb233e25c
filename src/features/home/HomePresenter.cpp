#include "features/home/HomePresenter.h"

#include "app/links/DeepLinkManager.h"
#include "assets/sound/BGMAttribute.h"
#include "features/information/InformationSaveData.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/appbase/Popup.h"
#include "framework/scene/SceneManager.h"
#include "net/ApiClient.h"
#include "shared/api/IHomeService.h"

#include <deque>

REGISTER_COMPONENT(HomePresenter, StandardSceneBase).Mark(BGMAttribute{"bgm_0002"});

namespace {

std::deque<std::function<Task<>()>> openTasks;

} // namespace

void HomePresenter::AddOpenTask(std::function<Task<>()> task)
{
    openTasks.push_back(std::move(task));
}

void HomePresenter::ResetTasks()
{
    openTasks.clear();
}

Task<> HomePresenter::InitializeAsync()
{
    DeepLinkManager::SetEnabled(false);
    AndroidBackKey::RegisterCallback([this] { return ConfirmReturnToTitleAsync().Forget(), true; },
                                     [self = Ref<HomePresenter>(this)] { return !self; });
    SceneManager::ClearBackSceneStack();
    return {};
}

Task<> HomePresenter::FinishOpenAsync()
{
    co_await StandardSceneBase::FinishOpenAsync();
    while (!openTasks.empty()) {
        const auto task = std::move(openTasks.front());
        openTasks.pop_front();
        co_await task();
    }
    DeepLinkManager::SetEnabled(true);
}

Task<> HomePresenter::GetHomeDataAsync()
{
    const auto read = InformationSaveData::Load().ReadInformationIds;
    co_await ApiClient::Create<Shared::Services::IHomeService>().GetHomeDataAsync({read.begin(), read.end()});
}

Task<> HomePresenter::ConfirmReturnToTitleAsync()
{
    if (co_await Popup("確認").ShowOkCancelPopupAsync(CommonTextType::ReturnToTitleConfirm))
        SceneManager::LoadSceneAsync("Title").Forget();
}
