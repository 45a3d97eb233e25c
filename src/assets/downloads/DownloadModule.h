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

// Downloads a list of files, in silence or behind a display that covers the screen and blocks input.
class DownloadModule : public FadeModuleBase {
public:
    static constexpr int WorkerCount = 8;

    // Done when every file is on the device or left out, and the display has gone. What has arrived stays, however it
    // ends.
    // The token ends it as cancelled: the display at once, the workers behind the files that they are at.
    // A display that has been stuck for long lets the player give up; the task then fails with the RequestException.
    // It also comes up for a silent download that is stuck while the player waits.
    static Task<> DownloadAsync(std::vector<DownloadFile> targetFiles, int workerCount, bool showUI,
                                CancelToken token = {}, Gaps gaps = Gaps::Awaited);

    void ShowProgress(std::int64_t arrivedSize, std::int64_t totalSize);

    // By real time, for an update may also come in a live that is paused.
    Task<> OpenAsync() override;
    Task<> CloseAsync() override;

private:
    // Why a display is there: its caller wants one, or a silent download is stuck while the player waits.
    enum class Reason { AskedFor, Stuck };

    static Task<> RunInSilenceAsync(std::shared_ptr<BatchDownload> batch, Task<> workers, CancelToken token);
    static Task<> DisplayAsync(std::shared_ptr<BatchDownload> batch, Task<> workers, CancelToken token, Reason reason);
    // While it is there no other comes up by itself: the player waits for this one, and sees how far it is.
    static bool IsOneAskedFor();
    Task<> FollowAsync(std::shared_ptr<BatchDownload> batch, Task<> workers, CancelToken token);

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
