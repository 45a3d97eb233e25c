#include "features/story/ReadEpisodeConfirmPopup.h"

#include "assets/sound/SoundPlayer.h"
#include "features/story/EpisodeResourceManager.h"
#include "framework/input/InputBlockController.h"
#include "ui/NumberExtensions.h"

using enum CommonTextType;

REGISTER_COMPONENT(ReadEpisodeConfirmPopup, QZVPopupContentBase);

namespace {

std::string SizeText(std::int64_t bytes)
{
    return bytes < 1 ? GetText(WithoutDownloading) : Format(DownloadSize, NumberExtensions::ToMB(bytes));
}

} // namespace

Task<ReadEpisodeConfirmPopup::Answer> ReadEpisodeConfirmPopup::ShowAsync(std::string episodeTitle,
                                                                         bool canContinuouslyPlay,
                                                                         Resources singlePlayRes,
                                                                         Resources continuouslyPlayRes)
{
    _continuouslyPlay->SetActive(canContinuouslyPlay);
    return _answer.WhenClosedAsync(OpenAsync(std::move(episodeTitle), singlePlayRes, continuouslyPlayRes));
}

Task<> ReadEpisodeConfirmPopup::OpenAsync(std::string episodeTitle, Resources singlePlayRes,
                                          Resources continuouslyPlayRes)
{
    SetTitle(ReadEpisode);
    _text->SetText(Format(ReadEpisodeConfirm, episodeTitle));
    const bool hasVoice = singlePlayRes->HasVoice();
    co_await AddCancelButtonAsync();
    co_await AddButtonAsync(hasVoice ? WithoutVoice : CommonTextType::Playback,
                            [this] { Give(PlayType::WithoutVoice); });
    if (hasVoice)
        co_await AddButtonAsync(WithVoice, [this] { Give(PlayType::WithVoice); });

    _continuouslyPlay->OnChanged.Add(this, [this, singlePlayRes, continuouslyPlayRes](bool isOn) {
        SoundPlayer::SE().Play(isOn ? OutgameSE::OK : OutgameSE::Cancel);
        UpdateDownloadSizeAsync(isOn ? continuouslyPlayRes : singlePlayRes).RunInBackground();
    });
    co_await QZVPopupContentBase::ShowAsync();
    UpdateDownloadSizeAsync(singlePlayRes).RunInBackground();
}

Task<> ReadEpisodeConfirmPopup::UpdateDownloadSizeAsync(Resources resourceManager)
{
    if (!resourceManager->IsDownloadFilesSet()) {
        _downloadSize->SetText(GetText(Calculating));
        const auto block = InputBlockController::BlockWithUsing();
        const auto calculated = co_await Outcome(resourceManager->CalculateAsync());
        if (!calculated)
            _downloadSize->SetText("無法取得下載容量");
        calculated.Rethrow();
    }
    const std::string silent = SizeText(resourceManager->WithoutVoiceSize);
    _downloadSize->SetText(resourceManager->HasVoice()
                               ? Format(WithVoiceSize, silent, SizeText(resourceManager->WithVoiceSize))
                               : Format(WithoutVoiceSize, silent));
}
