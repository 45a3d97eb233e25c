#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

#include "core/Bytes.h"

namespace Engine {

// Whether the text is a relative path that is safe to use. It has "/" between its parts, no part is empty, "." or "..",
// and there is no "\", ":" or NUL.
bool IsSafePath(std::string_view text);
// Every path that comes from a list, a table, a script or a server must be checked by these functions. When the path is
// not safe, an error is logged and the result is empty. With a folder, the result is the path inside that folder.
std::optional<std::filesystem::path> SafePath(std::string_view text);
std::optional<std::filesystem::path> SafePath(const std::filesystem::path& folder, std::string_view text);

bool FileExists(const std::filesystem::path& file);

// Reads the whole file; any thread may call it. When the file is missing, the result is empty and an error is logged,
// unless `ifMissing` is Silent. When the file exists but cannot be read, throws std::system_error.
enum class IfMissing { Log, Silent };
std::optional<Bytes> ReadFile(const std::filesystem::path& file, IfMissing ifMissing = IfMissing::Log);
std::optional<std::string> ReadTextFile(const std::filesystem::path& file, IfMissing ifMissing = IfMissing::Log);

enum class FileAccess { Everybody, OwnerOnly };

// Writes a file piece by piece, at first under another name in the same folder. Commit() makes sure that all of it is
// on the disk, and then puts it in the place of the real file. Without Commit(), nothing changes. Missing folders are
// created. Throws std::system_error when anything fails.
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
    std::filesystem::path _unfinishedFile;
    int _descriptor = -1;
};

// Replace the whole file, by means of a FileWriter.
void WriteFile(const std::filesystem::path& file, ByteView bytes, FileAccess access = FileAccess::Everybody);
void WriteTextFile(const std::filesystem::path& file, std::string_view text, FileAccess access = FileAccess::Everybody);

// Renames a damaged file to NAME.damaged, so that a new one can be created. Does nothing when the file does not exist.
void SetFileAside(const std::filesystem::path& file);

// Removes the unfinished files that a FileWriter has left in this folder or below it, if its process no longer runs.
void RemoveLeftovers(const std::filesystem::path& folder);

// Creates a new, empty folder. It is removed with everything in it when this object is destroyed.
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
