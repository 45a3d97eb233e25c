#include "core/Files.h"

#include <unistd.h>

#include "core/ArchiveFile.h"
#include "core/Places.h"
#include "core/Preferences.h"
#include "core/testing/LogCapture.h"

namespace Engine {
namespace {

using namespace std::literals;
using testing::ElementsAre;

std::set<std::string> NamesIn(const std::filesystem::path& folder)
{
    std::set<std::string> names;
    for (const auto& entry : std::filesystem::directory_iterator(folder))
        names.insert(entry.path().filename());
    return names;
}

TEST(Files, OnlyPlainRelativePathsAreAccepted)
{
    const LogCapture log;
    EXPECT_EQ(SafePath("/data", "ondemand/..a/b.c"), "/data/ondemand/..a/b.c");
    const std::string_view unsafe[] = {"", "/a", "a/", "a//b", "./a", "a/../b", "..", "a\\b", "c:a", "a\0b"sv};
    for (const std::string_view text : unsafe)
        EXPECT_EQ(SafePath(text), std::nullopt) << text;
    EXPECT_EQ(log.Lines().size(), std::size(unsafe));
}

TEST(Files, ReadingAMissingFileReturnsNothing)
{
    const LogCapture log;
    EXPECT_EQ(ReadFile(Places::Data() / "none"), std::nullopt);
    EXPECT_EQ(ReadFile(Places::Data() / "none", IfMissing::Silent), std::nullopt);
    EXPECT_EQ(log.Lines().size(), 1);
    EXPECT_THROW(ReadFile(Places::Data()), std::system_error);
}

TEST(Files, AFileIsReplacedWholeOrNotAtAll)
{
    const auto file = Places::Persistent() / "new/file";
    WriteTextFile(file, "old");
    {
        FileWriter abandoned(file);
        abandoned.Write(AsBytes("half"));
    }
    EXPECT_EQ(ReadTextFile(file), "old");
    EXPECT_THAT(NamesIn(file.parent_path()), ElementsAre("file"));
}

TEST(Files, TheNextStartDeletesOnlyAbandonedTemporaryFiles)
{
    const auto folder = Places::Persistent();
    EXPECT_EXIT(
        {
            FileWriter killed(folder / "torn");
            _exit(0);
        },
        testing::ExitedWithCode(0), "");
    FileWriter living(folder / "whole");
    ASSERT_EQ(NamesIn(folder).size(), 2);

    Places::SetDataFolder(Places::Data());
    living.Commit();
    EXPECT_THAT(NamesIn(folder), ElementsAre("whole"));
}

TEST(Files, StartingTheGameKeepsTheUsersOwnFiles)
{
    const auto thesis = Places::Data() / "temporary/thesis.txt";
    WriteTextFile(thesis, "");
    Places::SetDataFolder(Places::Data());
    EXPECT_TRUE(FileExists(thesis));
}

TEST(Preferences, FlushedValuesSurviveARestartAndClearingTheCache)
{
    Preferences::Set("token", "secret");
    Preferences::Set("gone", "1");
    Preferences::Delete("gone");
    Preferences::Flush();
    Preferences::Set("late", "1");

    remove_all(Places::Persistent());
    Preferences::Reload();
    EXPECT_EQ(Preferences::Get("token"), "secret");
    EXPECT_FALSE(Preferences::Has("gone"));
    EXPECT_EQ(Preferences::Get("late"), "");
    EXPECT_EQ(status(Places::PreferencesFile()).permissions(), std::filesystem::perms{0600});
}

TEST(ArchiveFile, FindsEntriesByNameAndTypeAndRefusesInvalidFiles)
{
    ArchiveFile written;
    written.Add("z.png", "texture", AsBytes("pixels"));
    written.Add("a.txt", "text", AsBytes("words"));
    Bytes bytes = written.Write();

    const ArchiveFile archive = ArchiveFile::Open(bytes).value();
    EXPECT_THAT(archive.Names(), ElementsAre("z.png", "a.txt"));
    EXPECT_EQ(AsText(archive.Find("a.txt", "text").value()), "words");
    EXPECT_FALSE(archive.Find("a.txt", "texture"));
    EXPECT_FALSE(archive.Find("a"));

    bytes.pop_back();
    for (const Bytes& other : {bytes, Bytes(), ToBytes("\x89PNG\r\n and so on, and so on"), Bytes{0x80, 0}})
        EXPECT_FALSE(ArchiveFile::Open(other));
}

} // namespace
} // namespace Engine
