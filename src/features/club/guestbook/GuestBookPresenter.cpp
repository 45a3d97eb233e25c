#include "features/club/guestbook/GuestBookPresenter.h"

#include "app/header/MenuButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "features/club/guestbook/ScoreLogListView.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IDJBoothService.h"
#include "shared/services/HomeRecords.h"

using namespace Shared::Services;

REGISTER_COMPONENT(GuestBookPresenter, StandardSceneBase);

Task<> GuestBookPresenter::OpenAsync(std::int64_t ownerId)
{
    return SceneManager::LoadSceneAsync<GuestBookPresenter>(
        [ownerId](auto book) { return book->InitializeAsync(ownerId); });
}

Task<> GuestBookPresenter::InitializeAsync(std::int64_t ownerId)
{
    _titleHeaderModule->UpdateData(CommonTextType::Club, CommonTextType::Guestbook);
    const ScoreLogResponse book = co_await ApiClient::Create<IDJBoothService>().GetScoreLogAsync(ownerId);
    const bool isMine = ownerId == Player::Data->Profile->Id;
    if (isMine)
        MenuButtonModule::UpdateNotification(HomeNotificationType::GuestBook, 0);
    co_await _scoreLogListView->SetDataAsync(book.Logs, {.NewBorder = book.NewBorder, .IsMySetlist = isMine});
}

namespace {

class GuestBookDebugStarter : public DebugStarterBase<GuestBookPresenter> {
    Task<> InitializeAsync(Ref<GuestBookPresenter> book) override
    {
        return book->InitializeAsync(Player::Data->Profile->Id);
    }
};

} // namespace

REGISTER_COMPONENT(GuestBookDebugStarter);
