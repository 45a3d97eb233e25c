#include "framework/savedata/SaveData.h"

#include "core/Places.h"
#include "core/RecordTable.h"
#include "engine/app/Application.h"
#include "engine/services/standins/ToastStandIn.h"
#include "engine/testing/EngineTest.h"

namespace Orvel::SaveData {
namespace {

using testing::ElementsAre;

struct Seen : SaveData<Seen> {
    std::vector<std::string> Scenes;
    int AddedLater = 3;

    static const RecordTable<Seen>& Describe()
    {
        static const RecordTable<Seen> table{
            "TipsSaveData", {"_displayedScenes", &Seen::Scenes}, {"AddedLater", &Seen::AddedLater}};
        return table;
    }
};

constexpr const char* Key = "VGlwc1NhdmVEYXRh";
constexpr const char* KnownEntry = "EBESExQVFhcYGRobHB0eHwu7wA3shg4cs4HFn5bS2+vXgriLV3GTPoAZwmNJDFeV";

TEST(SaveData, ARecordSurvivesARestartUntilItIsDeleted)
{
    EXPECT_EQ(Seen::Load().AddedLater, 3);
    EXPECT_FALSE(Seen::IsExist());

    Seen{.Scenes = {"Home"}}.Save();
    Preferences::Reload();
    EXPECT_THAT(Seen::Load().Scenes, ElementsAre("Home"));

    Seen::Delete();
    Preferences::Reload();
    EXPECT_FALSE(Seen::IsExist());
}

TEST(SaveData, AnOldEntryLoadsWithDefaultsForNewFields)
{
    SaveDataManager::SetCipher("AAECAwQFBgcICQoLDA0ODw==");
    Preferences::Set(Key, KnownEntry);
    EXPECT_THAT(Seen::Load().Scenes, ElementsAre("Home"));
    EXPECT_EQ(Seen::Load().AddedLater, 3);
}

TEST(SaveData, AnUnreadableEntryLoadsDefaultsAndIsNotDeleted)
{
    for (const char* stored : {"abc", "abcd", KnownEntry}) {
        Preferences::Set(Key, stored);
        EXPECT_EQ(Seen::Load().AddedLater, 3);
        EXPECT_THAT(Seen::LoadOrThrow, testing::Throws<SaveDataSerializeException>(
                                           testing::Field(&SaveDataSerializeException::SaveDataKey, Key)));
        EXPECT_EQ(Preferences::Get(Key), stored);
    }
}

TEST(SaveData, AWrongCipherKeyIsDistinguishedFromDamagedEntries)
{
    Preferences::Set("first", "abcd");
    EXPECT_FALSE(SaveDataManager::IsOfOtherKey());
    Seen{.Scenes = {"Home"}}.Save();
    for (const char* other : {"third", "fourth"})
        Preferences::Set(other, Preferences::Get(Key));
    Preferences::Set("second", "abcd");
    EXPECT_FALSE(SaveDataManager::IsOfOtherKey());

    SaveDataManager::SetCipher("AAECAwQFBgcICQoLDA0ODw==");
    EXPECT_TRUE(SaveDataManager::IsOfOtherKey());
    Preferences::DeleteAll();
    EXPECT_FALSE(SaveDataManager::IsOfOtherKey());
}

// Simulates a full disk: a folder lies where the preferences file should be, so that the file cannot be written.
class SaveDataOnFullDiskTest : public EngineTest {
protected:
    SaveDataOnFullDiskTest()
    {
        Seen{}.Save();
        remove(Places::PreferencesFile());
        create_directory(Places::PreferencesFile());
    }

    static int OnDisk()
    {
        Preferences::Reload();
        return Seen::Load().AddedLater;
    }
};

TEST_F(SaveDataOnFullDiskTest, ChangesAreWrittenOnceTheDiskHasSpace)
{
    for (const int value : {1, 2}) {
        Seen{.AddedLater = value}.Save();
        EXPECT_EQ(Seen::Load().AddedLater, value);
        StepSeconds(20);
    }
    EXPECT_THAT(ToastStandIn::Instance().Requests(), ElementsAre(testing::HasSubstr("儲存空間不足")));

    remove(Places::PreferencesFile());
    StepSeconds(10);
    EXPECT_EQ(OnDisk(), 2);
}

TEST_F(SaveDataOnFullDiskTest, PendingChangesAreWrittenWhenTheProgramEnds)
{
    Seen{.AddedLater = 2}.Save();
    Step(2);
    remove(Places::PreferencesFile());
    Application::Shutdown();
    EXPECT_EQ(OnDisk(), 2);
}

} // namespace
} // namespace Orvel::SaveData
