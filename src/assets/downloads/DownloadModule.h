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

    // The task completes when every file is on the device or has been left out, and the display has closed. Files that
    // have arrived are kept, however the task ends.
    //
    // When the token is cancelled, the display closes at once and the task ends as cancelled. The workers still finish
    // the files that they are downloading.
    //
    // If the download is stuck for long, the display lets the player give up. The task then fails with the
    // RequestException. The display also appears for a silent download (`showUI` is false) if that is stuck while the
    // player has to wait.
    static Task<> DownloadAsync(std::vector<DownloadFile> targetFiles, int workerCount, bool showUI,
                                CancelToken token = {}, MissingFiles missingFiles = MissingFiles::Retry);

    void ShowProgress(std::int64_t arrivedSize, std::int64_t totalSize);

    // These animations run in real time, because an update may also arrive during a live that is paused.
    Task<> OpenAsync() override;
    Task<> CloseAsync() override;

private:
    // Why the display is open: the caller has asked for it, or a silent download is stuck while the player has to wait.
    enum class Reason { AskedFor, Stuck };

    static Task<> RunInSilenceAsync(std::shared_ptr<BatchDownload> batch, Task<> workers, CancelToken token);
    static Task<> DisplayAsync(std::shared_ptr<BatchDownload> batch, Task<> workers, CancelToken token, Reason reason);
    // Whether a display is open for a download with `showUI`. Then none opens for a stuck download, because the player
    // is already looking at a display.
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
