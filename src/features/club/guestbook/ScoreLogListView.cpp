#include "features/club/guestbook/ScoreLogListView.h"

#include "core/Numbers.h"
#include "engine/text/Markup.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/ui/OnPress.h"
#include "net/ApiClient.h"
#include "shared/api/IDJBoothService.h"
#include "ui/gauges/Indicator.h"

using Shared::Services::DJBoothScoreLog;
using Shared::Services::IDJBoothService;

REGISTER_COMPONENT(ScoreLogListView);

Task<> ScoreLogListView::SetDataAsync(std::vector<DJBoothScoreLog> scoreLogs, ScoreLogViewContext context)
{
    co_await _scoreLogView->InitializeAsync(std::make_shared<ScoreLogViewContext>(context));
    _pages = ScoreLogModel::PagesOf(std::move(scoreLogs));
    _indicator->SetUp(static_cast<int>(_pages.size()));
    OnPress(this, _prevArrow, [this] { _index.Set(_index.Get() - 1); }, OutgameSE::Select);
    OnPress(this, _nextArrow, [this] { _index.Set(_index.Get() + 1); }, OutgameSE::Select);
    _index.Subscribe(this, [this](int index) { ShowPage(index); });
    _scoreLogView->OnPushDelete().Subscribe(this, [this](const DJBoothScoreLog& log) { DeleteAsync(log).Forget(); });
}

void ScoreLogListView::ShowPage(int index)
{
    _prevArrow->SetInteractable(index > 0);
    _nextArrow->SetInteractable(index < std::ssize(_pages) - 1);
    _indicator->MoveTo(index);
    _scoreLogView->SetData(_pages.empty() ? nullptr : _pages.at(index));
}

Task<> ScoreLogListView::DeleteAsync(DJBoothScoreLog log)
{
    const std::shared_ptr<ScoreLogModel> page = _pages.at(_index.Get());
    if (!co_await ConfirmLossAsync(EscapeMarkup(log.Profile->Nickname), CommonTextType::CommentDeleteConfirm, "取消",
                                   CommonTextType::Delete))
        co_return;
    co_await ApiClient::Create<IDJBoothService>().DeleteScoreLogAsync(log.Id);
    page->RemoveLog(log.Id);
    _scoreLogView->Render();
}
