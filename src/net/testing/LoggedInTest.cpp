#include "net/testing/LoggedInTest.h"

#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/bundles/QZVAssetBundleCache.h"
#include "assets/downloads/RevisionManager.h"
#include "debug/wander/Album.h"
#include "features/home/LoginPerformances.h"
#include "features/story/testing/ShortStories.h"
#include "live/result/AfterLiveStory.h"
#include "net/ApiClient.h"
#include "shared/api/ILoginService.h"
#include "shared/resources/PublishedRevision.h"

using Orvel::AssetManagement::PublishedRevision;
using Shared::Services::ILoginService;

LoggedInTest::LoggedInTest() : LoggedInTest(Options()) {}

LoggedInTest::LoggedInTest(Options options)
    : _server(options.Resources.empty() ? PublishedRevision::TestFolder() : options.Resources)
{
    AssetBundleAssetLoader::Create(std::make_shared<QZVAssetBundleCache>());
    // The pictures for stories are rendered only for ./play. So in tests, every story is replaced by a short one
    // without pictures, and no story begins after a live.
    ShortStories::Install();
    AfterLiveStory::IsSwitchedOn = false;
    // New accounts skip the tutorial, even those that a test creates later from the title screen.
    _server.Command("newcomers None");
    Await(ApiClient::InitializeAsync());
    Await(ApiClient::Create<ILoginService>().CreateUserAndLoginAsync(ApiClient::DeviceRequest(), ""));

    // Only the tables are downloaded now. Any other file that a test needs is downloaded when it is loaded.
    RevisionManager::Instance()->UpdateFilter([](const std::string& path) { return path.starts_with("Master/"); });
    ChangePlayer("tutorial 1 " + EnumName(options.Phase));
    _server.TakeCalls();
    LoginPerformances::Skip();

    if (const char* folder = std::getenv("YELI_ALBUM"))
        _album = std::make_shared<Album>(folder);
}

void LoggedInTest::ChangePlayer(const std::string& command)
{
    _server.Command(command);
    Await(Player::InitializeAsync());
}
