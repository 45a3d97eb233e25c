#include "live/result/score/SubmitScoreLogPopUp.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Random.h"
#include "core/Strings.h"
#include "engine/canvas/Rect.h"
#include "features/club/guestbook/ScoreLogListCell.h"
#include "features/music/select/ScoreToggleButton.h"
#include "features/stamps/StampSelectModule.h"
#include "framework/popup/Popup.h"
#include "framework/popup/PopupAnimationBase.h"
#include "framework/ui/OnPress.h"
#include "live/result/LiveResultData.h"
#include "live/rules/LiveModel.h"
#include "live/start/LiveStartInfo.h"
#include "master/profile/ProfileMasters.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/api/IDJBoothService.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/input/InputField.h"

using Shared::Objects::ClearInfo;

REGISTER_COMPONENT(SubmitScoreLogPopUp, QZVPopupContentBase);

Task<> SubmitScoreLogPopUp::OpenAsync(std::shared_ptr<LiveResultData> data)
{
    SetTitle(CommonTextType::GuestbookPosting);
    const std::string proposals = GetText(CommonTextType::SetlistLiveResultScoreLogDefaultComment);
    const auto lines = Split(proposals, '\n');
    _commentInput->SetText(std::string(lines[Random::Shared().Int(0, static_cast<int>(lines.size()))]));
    CreateModel(*data);

    const auto preview = [this] { _previewCell->UpdateData(_submitScoreLogModel); };
    _scoreToggleButton->Initialize(data->LiveModel->ShowTechnicalScore());
    _scoreToggleButton->OnChange().Subscribe(this, preview);
    OnPress(this, _editCommentButton, [this] { _commentInput->ActivateInputField(); });
    _commentInput->OnEndEdit().Subscribe(this, [this, preview](const std::string& text) {
        _submitScoreLogModel.Comment = text;
        preview();
    });
    const auto picker = co_await StampSelectModule::LoadOverAsync(this);
    picker->OnSelected().Subscribe(this, [this, preview](const StampMaster* stamp) {
        _submitScoreLogModel.StampId = stamp->Id;
        SoundPlayer::PlayStamp(stamp);
        preview();
    });
    picker->OpenWindow();
    // The stamps slide in at the top of the screen. The popup moves down, otherwise the stamps would cover its title.
    constexpr float BelowStamps = -116;
    _popup->PopupAnimation()->GetRect()->SetY(BelowStamps);

    co_await AddCancelButtonAsync();
    co_await AddButtonAsync(CommonTextType::Post,
                            [this, playId = data->LiveModel->LogId] { return PostAsync(playId); });
    co_await ShowAsync();
}

// Fills the preview of the guest book entry with the values that the server will store.
void SubmitScoreLogPopUp::CreateModel(const LiveResultData& data)
{
    const LiveModel& live = *data.LiveModel;
    _submitScoreLogModel = {
        .Profile = Player::Data->Profile,
        .ChartIds = data.LiveStartInfo->ChartIds(),
        .ClearInfo = std::make_shared<ClearInfo>(ClearInfo{.Score = live.Score(),
                                                           .MaxCombo = live.MaxCombo(),
                                                           .SoloScore = live.Score(),
                                                           .ClearRank = live.ClearRank(),
                                                           .TechnicalScore = live.TechnicalScore()}),
        .CreatedAt = DateTimeHelper::Now(),
        .Comment = _commentInput->Text(),
    };
}

Task<> SubmitScoreLogPopUp::PostAsync(std::int64_t playId)
{
    const auto posting = ApiClient::Create<Shared::Services::IDJBoothService>().AddScoreLogAsync(
        playId, _submitScoreLogModel.StampId, _submitScoreLogModel.Comment);
    if (co_await UnlessRefused(posting))
        HideAsync().Forget();
}
