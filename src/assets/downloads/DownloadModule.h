#pragma once

#include "assets/downloads/BatchDownload.h"
#include "engine/graphics/Picture.h"
#include "framework/appbase/FadeModuleBase.h"

namespace Engine {
class Button;
class Image;
class Label;
} // namespace Engine

class EbbingLake;

// Downloads a list of files, either silently or with a display that covers the screen and blocks input.
class DownloadModule : public FadeModuleBase {
public:
    static constexpr int WorkerCount = 8;

    // Downloads `targetFiles`. The task completes when every file has arrived, or has been skipped because the server
    // does not have it (see MissingFiles), and the display has closed. Files that have arrived are kept, even if the
    // task fails or is cancelled.
    //
    // If `showUI` is false, there is no display at first. It appears when the download has been failing for some
    // seconds while input is blocked, because the player then has to wait.
    //
    // When nothing arrives for long, the display offers a button to give up. If the player presses it, the task fails
    // with the last RequestException.
    //
    // When `token` is cancelled, each worker finishes the file that it is downloading, and then stops. The task does
    // not wait for all workers: if there is a display, it closes at once, and the task ends as cancelled. Without a
    // display, the task ends as soon as one worker has stopped.
    static Task<> DownloadAsync(std::vector<DownloadFile> targetFiles, int workerCount, bool showUI,
                                CancelToken token = {}, MissingFiles missingFiles = MissingFiles::Retry);

    void ShowProgress(std::int64_t arrivedSize, std::int64_t totalSize);

    // The display fades in and out in real time, so that it also appears while a live has paused the game's clock.
    Task<> OpenAsync() override;
    Task<> CloseAsync() override;

private:
    // Why the display is open: the caller has asked for it, or a silent download is stuck while the player has to wait.
    enum class Reason { AskedFor, Stuck };

    static Task<> RunInSilenceAsync(std::shared_ptr<BatchDownload> batch, Task<> workers, CancelToken token);
    static Task<> DisplayAsync(std::shared_ptr<BatchDownload> batch, Task<> workers, CancelToken token, Reason reason);
    // Whether any display with Reason::AskedFor is open. As long as there is one, a stuck download opens no display of
    // its own.
    static bool IsOneAskedFor();
    Task<> FollowAsync(std::shared_ptr<BatchDownload> batch, Task<> workers, CancelToken token);
    bool IsNeeded() const;
    // Null hides the notice about the trouble.
    void ShowTrouble(const Orvel::Network::RequestException* trouble);

    Wired<Label> _text{this, "_text"};
    Wired<Image[]> _gaugeBits{this, "_gaugeBits"};
    Setting<std::shared_ptr<Picture>> _gaugeSprite{this, "_gaugeSprite"};
    Wired<Label> _sizeText{this, "_sizeText"};
    Wired<EbbingLake> _lake{this, "_lake"};
    Wired<Node> _troubleNotice{this, "_troubleNotice"};
    Wired<Node> _connectionText{this, "_connectionText"};
    Wired<Node> _diskText{this, "_diskText"};
    Wired<Button> _giveUpButton{this, "_giveUpButton"};
    Reason _reason = Reason::Stuck;
    std::size_t _litCount = 0;
};
