// These tests open every screen, and follow every link in the content. They find new screens and links by themselves.

#include "app/links/CustomHrefCommand.h"
#include "app/links/LinkTargets.h"
#include "core/Files.h"
#include "core/Installation.h"
#include "debug/wander/Catalogue.h"
#include "debug/wander/Wanderer.h"
#include "features/djsimulator/testing/DJSimulatorSongs.h"
#include "features/tower/LiveStartTowerInfo.h"
#include "live/testing/LiveTest.h"
#include "master/quests/QuestMaster.h"

#include <regex>

namespace {

constexpr float LongestWayHome = 900;

std::set<std::string> LinksInContent()
{
    const std::regex link(R"(\b(scene|popup):[A-Za-z][^"'<>\\\s]*)");
    std::set<std::string> links;
    for (const char* folder : {"layouts", "tables", "server"}) {
        for (const auto& entry : std::filesystem::recursive_directory_iterator(ContentFolder() / folder)) {
            if (!entry.is_regular_file() || entry.path().extension() == ".md")
                continue;
            const std::string text = *ReadTextFile(entry.path());
            if (!text.contains("scene:") && !text.contains("popup:"))
                continue;
            for (std::sregex_iterator match(text.begin(), text.end(), link), end; match != end; ++match)
                links.insert(match->str());
        }
    }
    return links;
}

class VeteranTest : public ScreenTest {
protected:
    VeteranTest()
    {
        // Hides errors about missing pictures from the wanderer, which would note them as faults. TestServer has
        // already added this filter, but the log passes each line first to the listener that was added last. The
        // wanderer was added after that filter, so the filter is added once more here.
        TestServer::IgnoreMissingPictures();
        ChangePlayer("veteran 1");
        _server.Command("seed 1");
        Open("Home");
        Await(_wanderer->GoHomeAsync(), LongestWayHome);
    }

    const std::shared_ptr<Wanderer> _wanderer = std::make_shared<Wanderer>(1);
};

class EveryScreenTest : public VeteranTest, public testing::WithParamInterface<std::string> {};

TEST_P(EveryScreenTest, OpensAndLeadsBackHome)
{
    if (GetParam() == "LiveMain" || GetParam() == "TrainingLive" || GetParam() == "SingleLive"
        || GetParam() == "MultiLive")
        LiveTest::InstallSilentSong(LiveStartInfo::CreateMock(/*isMedley*/ false)->ChartIds().front());
    if (GetParam().starts_with("DJSimulator"))
        Await(DJSimulatorSongs::InstallAsync());
    if (GetParam() == "TowerLive")
        LiveTest::InstallSilentSong(LiveStartTowerInfo::CreateMock()->ChartIds().front());
    if (GetParam() == "QuestLive")
        LiveTest::InstallSilentSong(QuestBlockMaster::GetList().front()->ChartPrimaryKey);
    Await(SceneManager::DebugStartAsync(GetParam()));
    StepSeconds(1);
    Await(_wanderer->GoHomeAsync(), LongestWayHome);
}

INSTANTIATE_TEST_SUITE_P(, EveryScreenTest, testing::ValuesIn(Catalogue::Screens()),
                         [](const auto& screen) { return screen.param; });

using EveryLinkTest = VeteranTest;

TEST_F(EveryLinkTest, OpensItsTargetAndLeadsBackHome)
{
    for (const std::string& text : LinksInContent()) {
        SCOPED_TRACE(text);
        const CustomHrefCommand link = CustomHrefCommand::Create(text);
        const std::string name = LinkItems(link.Value()).Name();
        ASSERT_TRUE(link.HasTarget());
        link.Execute();
        StepSeconds(2);
        if (link.HrefType() == CustomHrefType::Scene)
            AwaitScreen(name);
        Await(_wanderer->GoHomeAsync(), LongestWayHome);
    }
}

} // namespace
