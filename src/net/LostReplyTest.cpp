#include "assets/downloads/RevisionManager.h"
#include "core/Files.h"
#include "core/Places.h"
#include "features/cards/decks/DeckHelper.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "net/testing/LoggedInTest.h"
#include "shared/api/ICharacterService.h"
#include "shared/resources/testing/TestResources.h"

namespace {

using namespace Shared::Services;

struct OwnResources {
    TestResources _resources;
};

class LostReplyTest : protected OwnResources, public LoggedInTest {
protected:
    static constexpr int Snack = 401;

    LostReplyTest() : LoggedInTest({.Resources = _resources.Folder()})
    {
        ChangePlayer("give 1 Stock 401 10");
        RevisionManager::Instance()->UpdateFilter(
            [](const std::string& path) { return path.starts_with("Master/") || path.starts_with("plain/test/"); });
        _resources.Publish({{"plain/test/a", Bytes(10)}});
        // Replaces the folder "plain" by a file, so that every download into the folder fails, as on a full disk.
        std::filesystem::remove_all(Places::Persistent() / "plain");
        WriteTextFile(Places::Persistent() / "plain", "");
    }

    ~LostReplyTest() override { TakeErrors(); }
};

TEST_F(LostReplyTest, SpentItemsAreDeductedEvenIfThePlayerCancelsAnUpdate)
{
    const auto training = Merged(ApiClient::Create<ICharacterService>().UpgradeParameterAsync(11, 1, {{Snack, 1}}));
    Press("中斷");
    EXPECT_NO_THROW(Await(training));
    EXPECT_EQ(Player::GetStockNum(Snack), 9);
}

TEST_F(LostReplyTest, ASavedDeckIsShownEvenIfThePlayerCancelsAnUpdate)
{
    const auto save = DeckHelper::SaveAsync(2, [](Shared::Objects::Deck& deck) { deck.Name = "夜班"; });
    Press("中斷");
    EXPECT_NO_THROW(Await(save));
    EXPECT_EQ(Player::Data->UserDecks.at(2).Name, "夜班");
}

} // namespace
