#include "assets/downloads/DownloadModule.h"

#include "assets/caches/TextureCache.h"
#include "assets/downloads/FileDownloader.h"
#include "assets/testing/ResourceServer.h"
#include "core/Cipher.h"
#include "core/Files.h"
#include "core/Places.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Renderer.h"
#include "engine/scene/Scenes.h"
#include "framework/appbase/Popup.h"
#include "framework/input/WithInput.h"
#include "framework/popup/testing/PopupTest.h"
#include "framework/scene/SceneManager.h"

namespace {

using Orvel::Network::RequestException;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;

constexpr std::string_view TroubleNotice = "連線不太順";
constexpr std::string_view FullDiskNotice = "儲存空間不足";

class DownloadModuleTest : public PopupTest {
protected:
    // Publishes files of these sizes, and returns them for a download. They are not encrypted, because encryption
    // would change their sizes.
    std::vector<DownloadFile> Offer(const std::vector<int>& sizes)
    {
        LocalResources::Changes contents;
        std::vector<DownloadFile> files;
        for (const int size : sizes) {
            files.push_back({fmt::format("plain/{}.bin", files.size()), size});
            contents[files.back().Path] = SecureRandom(size);
        }
        _server.Publish(contents);
        Await(_server.AnnounceAsync());
        return files;
    }

    std::vector<std::string> Missing() const
    {
        std::vector<std::string> paths;
        for (const DownloadFile& file : _manager->GetUpdateBatchFiles()) {
            if (file.Path != RevisionManager::FileName)
                paths.push_back(file.Path);
        }
        return paths;
    }

    static Ref<DownloadModule> Display() { return FindFirst<DownloadModule>(); }

    static int LitBars()
    {
        const auto isLit = [](const Ref<Image>& bar) { return bar->GetPicture() == Picture::Load("download/bar-lit"); };
        return std::ranges::count_if(Display()->GetNode()->FindAll<Image>(), isLit);
    }

    static void ExpectAllTakenDown()
    {
        EXPECT_FALSE(Display());
        EXPECT_FALSE(InputBlockController::IsBlocking());
    }

    void Tell(const std::string& command) { _server.Process().Command(command); }

    ResourceServer _server;
    std::shared_ptr<RevisionManager> _manager = RevisionManager::Create();
};

TEST_F(DownloadModuleTest, ADownloadedPictureIsDecryptedAndShown)
{
    const Color pink = Color::FromHex(0xFF4FA8);
    _server.Publish({{"jackets/pink.png", LocalResources::Png(8, 8, pink)}});
    Await(_server.AnnounceAsync());
    Await(DownloadModule::DownloadAsync(_manager->NeedsUpdateBatchFiles(), DownloadModule::WorkerCount, true));
    ExpectAllTakenDown();

    _server.Process().Kill();
    Show("<Image/>")
        ->Find<Image>()
        ->SetPicture(Picture::From(Await(TextureCache::Instance().GetOrLoadAsync("jackets/pink.png"))));
    EXPECT_EQ(Renderer::Snapshot().Pixel(960, 540), Bitmap(1, 1, pink).Pixel(0, 0));
}

TEST_F(DownloadModuleTest, NoProgressIsShownWhenNothingIsDownloaded)
{
    EXPECT_TRUE(DownloadModule::DownloadAsync({}, DownloadModule::WorkerCount, true).IsDone());
    ExpectAllTakenDown();
}

TEST_F(DownloadModuleTest, TheProgressGaugeNeverGoesBackwards)
{
    const auto files = Offer({100, 300});
    Tell("file 1.bin slow 9");
    const Task<> download = DownloadModule::DownloadAsync(files, DownloadModule::WorkerCount, true);
    StepSeconds(3.02f);
    EXPECT_TRUE(Shows("50<size=48>%"));
    EXPECT_EQ(LitBars(), 16);
    EXPECT_TRUE(Shows("夜里國小乾了"));
    EXPECT_TRUE(InputBlockController::IsBlocking());

    Display()->ShowProgress(0, 400);
    EXPECT_EQ(LitBars(), 16);
    Await(download);
    ExpectAllTakenDown();
}

TEST_F(DownloadModuleTest, ADownloadEndsEvenIfTheGameClockIsStopped)
{
    const auto files = Offer({100});
    Clock::SetScale(0);
    Await(DownloadModule::DownloadAsync(files, 1, true));
    ExpectAllTakenDown();
}

TEST_F(DownloadModuleTest, ProgressIsCorrectForEmptyAndHugeDownloads)
{
    auto files = Offer({1, 1, 1, 1});
    for (const auto& [first, size, shown] : {std::tuple(0, 0, "100<size=48>%"), {2, 2'000'000'000, "50<size=48>%"}}) {
        files[first].Size = files[first + 1].Size = size;
        Tell(fmt::format("file {}.bin missing", first));
        const Task<> download = DownloadModule::DownloadAsync({files[first], files[first + 1]}, 2, true);
        StepSeconds(0.4f);
        EXPECT_TRUE(Shows(shown));
        Await(download);
        EXPECT_TRUE(_manager->DownloadedItems().contains(files[first].Path));
    }
}

TEST_F(DownloadModuleTest, AnInterruptedDownloadContinuesWhenTheServerReturns)
{
    const Task<> download = DownloadModule::DownloadAsync(Offer(std::vector(60, 1000)), 2, true);
    StepUntil([&] { return Missing().size() < 30; });
    EXPECT_FALSE(Shows(TroubleNotice));

    _server.Process().Kill();
    StepSeconds(5);
    EXPECT_TRUE(Shows(TroubleNotice));
    EXPECT_FALSE(Labelled("中斷"));

    _server.Process().Start();
    StepUntil([] { return !Shows(TroubleNotice); });
    Await(download);
    EXPECT_THAT(Missing(), IsEmpty());
    ExpectAllTakenDown();
}

TEST_F(DownloadModuleTest, ThePlayerCanCancelAStuckDownload)
{
    const auto files = Offer({100, 100});
    std::filesystem::remove(_server.Current().Folder() / files[1].Path);
    const Task<> download = DownloadModule::DownloadAsync(files, DownloadModule::WorkerCount, true);
    Press("中斷");
    EXPECT_EQ(LitBars(), 16);

    EXPECT_THAT([&] { Await(download); },
                testing::Throws<RequestException>(testing::Property(&RequestException::Code, 404)));
    EXPECT_THAT(Missing(), ElementsAre(files[1].Path));
    ExpectAllTakenDown();
}

TEST_F(DownloadModuleTest, ADownloadContinuesOnceAFullDiskHasSpace)
{
    const auto files = Offer({100});
    // Puts a file in the place of the folder "plain", so that the download cannot be written there. The game treats
    // this like a full disk.
    const auto obstacle = Places::Persistent() / "plain";
    WriteTextFile(obstacle, "");
    Tell("file 0.bin slow 3");
    Tell("file 0.bin slow 3");
    const Task<> download = DownloadModule::DownloadAsync(files, 1, true);
    StepUntil([] { return Shows(FullDiskNotice); });
    StepUntil([] { return !Shows(FullDiskNotice) || Labelled("中斷"); });
    EXPECT_TRUE(Shows(FullDiskNotice));
    EXPECT_FALSE(Shows(TroubleNotice));

    std::filesystem::remove(obstacle);
    Await(download);
    EXPECT_THAT(Missing(), IsEmpty());
    ExpectAllTakenDown();
}

TEST_F(DownloadModuleTest, AStuckDownloadIsShownOnlyWhileInputIsBlocked)
{
    const auto files = Offer({100});
    WriteTextFile(Places::Persistent() / "plain", "");
    const Task<> download = DownloadModule::DownloadAsync(files, 1, false);
    StepSeconds(10);
    EXPECT_FALSE(Display()) << "a silent download must stay hidden while the player can play on";

    const auto block = InputBlockController::BlockWithUsing();
    StepUntil([] { return Shows(FullDiskNotice); });
    Press("中斷");
    EXPECT_THROW(Await(download), RequestException);
}

TEST_F(DownloadModuleTest, UnloadingTheProgressDisplayUnblocksInput)
{
    const auto files = Offer({100});
    std::filesystem::remove(_server.Current().Folder() / files[0].Path);
    const Task<> download = DownloadModule::DownloadAsync(files, 1, true);
    StepUntil([] { return Shows(TroubleNotice); });
    Await(SceneManager::UnloadModuleAsync(Display()));
    StepSeconds(1);
    ExpectAllTakenDown();

    const auto block = InputBlockController::BlockWithUsing();
    Press("中斷");
    EXPECT_THROW(Await(download), RequestException);
}

TEST_F(DownloadModuleTest, ABackgroundDownloadsNoticeDisappearsWhenInputIsPossible)
{
    const auto files = Offer({100});
    std::filesystem::remove(_server.Current().Folder() / files[0].Path);
    const Task<> download = DownloadModule::DownloadAsync(files, 1, false);
    for (const bool mayGiveUp : {false, true}) {
        auto block = InputBlockController::BlockWithUsing();
        StepUntil([&] { return Shows(TroubleNotice) && !!Labelled("中斷") == mayGiveUp; });
        block.Dispose();
        StepSeconds(1);
        ExpectAllTakenDown();
    }
    EXPECT_TRUE(download.IsRunning());
}

TEST_F(DownloadModuleTest, ShortWaitsAddUpUntilTheCancelButtonAppears)
{
    const auto files = Offer({100});
    std::filesystem::remove(_server.Current().Folder() / files[0].Path);
    const Task<> download = DownloadModule::DownloadAsync(files, 1, false);
    for (int step = 0; step < 4; ++step) {
        auto block = InputBlockController::BlockWithUsing();
        StepSeconds(7);
        block.Dispose();
        Step(12);
    }
    const auto block = InputBlockController::BlockWithUsing();
    Press("中斷", 0);
    EXPECT_THROW(Await(download), RequestException);
}

TEST_F(DownloadModuleTest, ARequestedDownloadHidesAStuckBackgroundDownload)
{
    const auto files = Offer({100, 100, 100});
    std::filesystem::remove(_server.Current().Folder() / files[0].Path);
    const Task<> stuck = DownloadModule::DownloadAsync({files[0]}, 1, false);
    const auto block = InputBlockController::BlockWithUsing();
    StepUntil([] { return Shows(TroubleNotice); });

    Tell("file 1.bin slow 9");
    const Task<> askedFor = DownloadModule::DownloadAsync({files[1]}, 1, true);
    const Task<> askedForToo = DownloadModule::DownloadAsync({files[2]}, 1, true);
    StepSeconds(1);
    while (askedFor.IsRunning()) {
        ASSERT_FALSE(Shows(TroubleNotice));
        Step();
    }
    StepUntil([] { return Shows(TroubleNotice); });
}

TEST_F(DownloadModuleTest, OnlyTheTopmostDownloadCanBeCancelled)
{
    const auto files = Offer({100, 100});
    std::vector<Task<>> downloads;
    const auto block = InputBlockController::BlockWithUsing();
    for (const DownloadFile& file : files) {
        std::filesystem::remove(_server.Current().Folder() / file.Path);
        downloads.push_back(DownloadModule::DownloadAsync({file}, 1, false));
    }
    StepUntil([] { return bool(Labelled("中斷")); });
    const auto displays = FindEverywhere<DownloadModule>();
    ASSERT_EQ(displays.size(), 2);
    EXPECT_THAT(TextsOf(displays.front()), Not(Contains("中斷")));
    EXPECT_THAT(TextsOf(displays.back()), Contains("中斷"));
}

TEST_F(DownloadModuleTest, CancellingOneDownloadDoesNotStopAnother)
{
    const auto files = Offer({100});
    std::filesystem::remove(_server.Current().Folder() / files[0].Path);
    const Task<> stuck = DownloadModule::DownloadAsync(files, 1, false);
    const Task<> askedFor = DownloadModule::DownloadAsync(files, 1, true);
    Press("中斷");
    EXPECT_THROW(Await(askedFor), RequestException);
    ExpectAllTakenDown();
    EXPECT_TRUE(stuck.IsRunning());
}

// A popup with a question lifts all blocks on input. A download that ends while the popup is open must not bring the
// blocks back.
TEST_F(DownloadModuleTest, AFinishedDownloadDoesNotBlockAnOpenPopup)
{
    const auto files = Offer({100});
    WriteTextFile(Places::Persistent() / "plain", "");
    const Task<> download = DownloadModule::DownloadAsync(files, 1, false);
    const auto block = InputBlockController::BlockWithUsing();
    StepUntil([] { return bool(Labelled("中斷")); });
    Step(2);
    const Task<> question = WithInputAsync([] { return Popup().ShowOkPopupAsync("活動結束了。"); });
    StepSeconds(1);
    std::filesystem::remove(Places::Persistent() / "plain");
    Await(download);
    Press("OK");
    Await(question);
}

TEST_F(DownloadModuleTest, ACancelledDownloadDoesNotAskToRetry)
{
    const auto files = Offer({100});
    Tell("file 0.bin missing");
    const auto announced = std::make_shared<int>(0);
    FileDownloader::RetryConfirm = [announced](const auto&) { return ++*announced, DoneTask(true); };

    CancelSource source;
    const Task<> download = DownloadModule::DownloadAsync(files, 1, false, source.Token());
    source.Cancel();
    StepUntil([&] { return download.IsCancelled(); });
    EXPECT_EQ(*announced, 0);
}

TEST_F(DownloadModuleTest, ADownloadSkipsAFewMissingFilesButNoMissingTable)
{
    const struct {
        std::string folder;
        int gaps;
        bool ends;
    } cases[] = {{"plain", 2, true}, {"plain", 6, false}, {"Master", 1, false}};
    for (const auto& [folder, gaps, ends] : cases) {
        SCOPED_TRACE(fmt::format("{} {}", folder, gaps));
        LocalResources::Changes contents;
        std::vector<DownloadFile> files;
        for (int number = 0; number < 8; ++number) {
            files.push_back({fmt::format("{}/{}.{}", folder, gaps, number), 100});
            contents[files.back().Path] = SecureRandom(100);
        }
        _server.Publish(contents);
        Await(_server.AnnounceAsync());
        const auto fileOf = [&](int number) {
            return _server.Current().Folder() / Orvel::AssetManagement::ToEncryptedPath(files[number].Path);
        };
        for (int number = 0; number < gaps; ++number)
            std::filesystem::remove(fileOf(number));

        const Task<> download = DownloadModule::DownloadAsync(files, 2, true, {}, MissingFiles::Skip);
        StepSeconds(30);
        EXPECT_EQ(download.IsDone(), ends);
        if (folder != "Master")
            ExpectError("The download skips");
        for (int number = gaps; number < 8 && ends; ++number)
            EXPECT_TRUE(_manager->DownloadedItems().contains(files[number].Path));
        if (!ends) {
            Press("中斷");
            EXPECT_THROW(Await(download), RequestException);
        }
        ExpectAllTakenDown();
        // Puts the missing files back, because Publish() creates the next revision from the files of the current one.
        for (int number = 0; number < gaps; ++number)
            WriteFile(fileOf(number), Bytes(100));
    }
}

TEST_F(DownloadModuleTest, CancellingLetsTheCurrentFileFinish)
{
    const auto files = Offer({100, 100, 100});
    for (const auto& [fault, endsAtOnce] : {std::pair("missing", true), {"slow 2", false}}) {
        Tell(fmt::format("file 0.bin {}", fault));
        CancelSource source;
        const Task<> download = DownloadModule::DownloadAsync(files, 1, false, source.Token());
        Step(5);
        EXPECT_FALSE(Display());
        source.Cancel();
        EXPECT_EQ(download.IsCancelled(), endsAtOnce);
        StepUntil([&] { return download.IsCancelled(); });
    }
    EXPECT_THAT(Missing(), ElementsAre(files[1].Path, files[2].Path));
}

TEST_F(DownloadModuleTest, CancellingADownloadHidesItsProgressImmediately)
{
    const auto files = Offer({100});
    Tell("file 0.bin slow 20");
    CancelSource source;
    const Task<> download = DownloadModule::DownloadAsync(files, 1, true, source.Token());
    StepSeconds(1);
    source.Cancel();
    StepUntil([&] { return download.IsCancelled(); }, 1);
    ExpectAllTakenDown();
}

TEST_F(DownloadModuleTest, AnErrorInAWorkerReachesTheCaller)
{
    const Task<> download = DownloadModule::DownloadAsync({{"before/any/list", 1}}, 1, true);
    EXPECT_THROW(Await(download), std::logic_error);
    ExpectAllTakenDown();
}

TEST_F(DownloadModuleTest, AFileMissingFromTheServersListIsSkipped)
{
    auto files = Offer({100});
    files.insert(files.begin(), {"withdrawn", 50});
    Await(DownloadModule::DownloadAsync(files, 1, true));
    ExpectError("withdrawn");
    EXPECT_THAT(Missing(), IsEmpty());
}

// Prints how long the download takes in real time. The time is not checked, because a shared machine may be slow.
TEST_F(DownloadModuleTest, EightWorkersDownloadEightFilesPerFrame)
{
    const auto files = Offer(std::vector(152, 50'000));
    const auto start = std::chrono::steady_clock::now();
    const Task<> download = DownloadModule::DownloadAsync(files, DownloadModule::WorkerCount, false);
    Step(18);
    EXPECT_EQ(Missing().size(), 8u);
    Step();
    EXPECT_TRUE(download.IsDone());
    fmt::print("{} ms\n", (std::chrono::steady_clock::now() - start) / std::chrono::milliseconds(1));
}

} // namespace
