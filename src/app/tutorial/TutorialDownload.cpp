#include "app/tutorial/TutorialDownload.h"

#include "assets/downloads/BatchDownload.h"
#include "assets/downloads/RevisionManager.h"
#include "framework/appbase/InSceneLoading.h"
#include "framework/appbase/Popup.h"
#include "framework/input/InputBlockController.h"
#include "shared/objects/Tutorial.h"
#include "ui/NumberExtensions.h"

using namespace Shared::Objects;

namespace {

// The number of files that are downloaded at the same time. More than one would delay the files that the tutorial
// itself needs.
constexpr int WorkerCount = 1;

struct Download {
    Task<> task;
    CancelSource canceller;
};

Download& TheDownload()
{
    static auto* download = new Download;
    return *download;
}

} // namespace

Task<> TutorialDownload::OfferAsync()
{
    const std::vector<DownloadFile> files = RevisionManager::Instance()->GetUpdateBatchFiles();
    const std::int64_t size = TotalSize(files);
    if (size == 0)
        co_return;

    const bool isWanted = co_await Popup().ShowOkCancelPopupAsync(
        Format(CommonTextType::DownloadDataDuringTutorial, NumberExtensions::ToMB(size)), CommonTextType::Later);
    TutorialActionId::SendTutorialAction(TutorialActionType::PlayTutorialWithDownload, isWanted ? 0 : 1);
    // The player does not have to wait for this download. So its progress is not displayed, not even when it is stuck.
    if (isWanted)
        TheDownload().task =
            std::make_shared<BatchDownload>(files, WorkerCount, TheDownload().canceller.Renew(), MissingFiles::Skip)
                ->RunAsync();
}

Task<> TutorialDownload::StopAsync()
{
    TheDownload().canceller.Cancel();
    const auto block = InputBlockController::BlockWithUsing();
    // The current file is finished first, which may take half a minute.
    const auto loading = InSceneLoading::ShowWithUsing();
    co_await CatchCancel(std::exchange(TheDownload().task, {}));
}
