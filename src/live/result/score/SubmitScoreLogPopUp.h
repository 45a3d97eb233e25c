#pragma once

#include "engine/widgets/Button.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/services/DJBoothRecords.h"

class InputField;
class ScoreLogListCell;
class ScoreToggleButton;
struct LiveResultData;

// Lets the player leave a comment and a stamp in the guest book of a DJ booth, after playing a set list there.
class SubmitScoreLogPopUp : public QZVPopupContentBase {
public:
    // The task ends when the popup has been closed, whether or not the player has written into the guest book.
    Task<> ShowAsync(std::shared_ptr<LiveResultData> data) { return AwaitClosingAsync(OpenAsync(std::move(data))); }

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(std::shared_ptr<LiveResultData> data);
    void CreateModel(const LiveResultData& data);
    Task<> PostAsync(std::int64_t playId);

    Wired<ScoreLogListCell> _previewCell{this, "_previewCell"};
    Wired<InputField> _commentInput{this, "_commentInput"};
    Wired<Button> _editCommentButton{this, "_editCommentButton"};
    Wired<ScoreToggleButton> _scoreToggleButton{this, "_scoreToggleButton"};
    Shared::Services::DJBoothScoreLog _submitScoreLogModel;
};
