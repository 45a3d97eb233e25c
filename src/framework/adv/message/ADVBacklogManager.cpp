#include "framework/adv/message/ADVBacklogManager.h"

#include "framework/adv/ADVFunctionProvider.h"
#include "framework/adv/ADVSoundManager.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVBacklogManager);

void ADVBacklogManager::OnWake()
{
    _logOpener->OnClick.Add(this, [this] { OnClickLogEvent(); });
    if (const Ref<Button> blocker = _blocker->Get<Button>())
        blocker->OnClick.Add(this, [this] { OnClickLogEvent(); });
}

void ADVBacklogManager::RegisterMessage(BacklogData data)
{
    _logData.push_back(std::move(data));
    if (_emptyMessage)
        _emptyMessage->SetActive(false);
    if (IsOpen())
        AddRow(_logData.back());
}

std::function<void()> ADVBacklogManager::GetCurrentVoiceAction() const
{
    return _logData.empty() ? nullptr : _logData.back().VoiceAction;
}

void ADVBacklogManager::Open()
{
    if (IsOpen())
        return;
    for (const BacklogData& data : _logData)
        AddRow(data);
    _view->SetActive(true);
    _blocker->SetActive(true);
    if (_emptyMessage)
        _emptyMessage->SetActive(_logData.empty());
    ScrollToNewestAsync().Forget();
}

void ADVBacklogManager::Close()
{
    StopLogVoice();
    for (const Ref<ADVViewBacklogNode>& row : std::exchange(_nodes, {}))
        Destroy(row->GetNode());
    _view->SetActive(false);
    _blocker->SetActive(false);
}

void ADVBacklogManager::AddRow(const BacklogData& data)
{
    const auto row = _nodes.emplace_back(Clone<ADVViewBacklogNode>(_backlogNode));
    row->Initialize(data);
    if (!data.HasVoice())
        return;
    row->OnClickVoiceIcon().Add(this, [this, replay = data.VoiceAction] {
        StopLogVoice();
        replay();
    });
}

void ADVBacklogManager::StopLogVoice() const
{
    if (const auto sound = GetNode()->FindAbove<ADVFunctionProvider>()->Get<ADVSoundManager>())
        sound->StopLogVoice();
}

Task<> ADVBacklogManager::ScrollToNewestAsync()
{
    co_await NextFrame();
    _contentScroll->SetVerticalPosition(0);
}

} // namespace Orvel::ADV
