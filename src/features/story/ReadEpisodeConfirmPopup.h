#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Toggle.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class EpisodeResourceManager;

// Asks the player before an episode is played: with or without voices, and whether the following episodes are to be
// played too. Shows how much there is to download.
class ReadEpisodeConfirmPopup : public QZVPopupContentBase {
public:
    enum class PlayType { Cancel, WithoutVoice, WithVoice };
    struct Answer {
        PlayType Type = PlayType::Cancel;
        bool IsContinuouslyPlay = false;
    };
    using Resources = std::shared_ptr<EpisodeResourceManager>;
    using QZVPopupContentBase::ShowAsync;

    Task<Answer> ShowAsync(std::string episodeTitle, bool canContinuouslyPlay, Resources singlePlayRes,
                           Resources continuouslyPlayRes);

private:
    Task<> OpenAsync(std::string episodeTitle, Resources singlePlayRes, Resources continuouslyPlayRes);
    void Give(PlayType type) { _answer.Give({type, _continuouslyPlay->IsOn()}); }
    Task<> UpdateDownloadSizeAsync(Resources resourceManager);

    Wired<Label> _text{this, "_text"};
    Wired<Toggle> _continuouslyPlay{this, "_continuouslyPlay"};
    Wired<Label> _downloadSize{this, "_downloadSize"};
    PopupAnswer<Answer> _answer{this};
};
