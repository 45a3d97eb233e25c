#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

#include "core/Bytes.h"

namespace Engine {

// A relative name with "/" between its parts, none of them empty, "." or "..", and without "\", ":" or NUL.
bool IsSafePath(std::string_view text);
// Every path from a list, a table, a script or a server comes through here. One that fails is logged and gives nothing.
std::optional<std::filesystem::path> SafePath(std::string_view text);
std::optional<std::filesystem::path> SafePath(const std::filesystem::path& folder, std::string_view text);

bool FileExists(const std::filesystem::path& file);

// The whole file, from any thread. A missing one gives nothing and a log line, unless it is allowed to be missing.
// One that exists and cannot be read throws std::system_error.
enum class IfMissing { Log, Silent };
std::optional<Bytes> ReadFile(const std::filesystem::path& file, IfMissing ifMissing = IfMissing::Log);
std::optional<std::string> ReadTextFile(const std::filesystem::path& file, IfMissing ifMissing = IfMissing::Log);

enum class FileAccess { Everybody, OwnerOnly };

// Writes a file piece by piece under a neighbouring name. It takes the place of the real one, whole and synced, with
// Commit(); without that nothing changes. Missing folders are made. Failures throw std::system_error.
class FileWriter {
public:
    explicit FileWriter(std::filesystem::path file, FileAccess access = FileAccess::Everybody);
    FileWriter(const FileWriter&) = delete;
    FileWriter& operator=(const FileWriter&) = delete;
    ~FileWriter();

    void Write(ByteView bytes);
    void Commit();

private:
    std::filesystem::path _file;
    std::filesystem::path _neighbour;
    int _descriptor = -1;
};

// Replaces a file whole, by way of a FileWriter.
void WriteFile(const std::filesystem::path& file, ByteView bytes, FileAccess access = FileAccess::Everybody);
void WriteTextFile(const std::filesystem::path& file, std::string_view text, FileAccess access = FileAccess::Everybody);

// Renames a damaged file, if it exists, to NAME.damaged, so that a new one can begin.
void SetFileAside(const std::filesystem::path& file);

// Removes what writers that no longer run have left in a folder and below it.
void RemoveLeftovers(const std::filesystem::path& folder);

// A new, empty folder that is removed with all in it when this object goes.
class TemporaryFolder {
public:
    TemporaryFolder();
    TemporaryFolder(const TemporaryFolder&) = delete;
    TemporaryFolder& operator=(const TemporaryFolder&) = delete;
    ~TemporaryFolder();

    const std::filesystem::path& Path() const { return _path; }

private:
    std::filesystem::path _path;
    int _process;
};

} // namespace Engine
