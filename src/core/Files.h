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
// not safe, they log an error and return nothing. When `folder` is given, they return the path inside that folder.
std::optional<std::filesystem::path> SafePath(std::string_view text);
std::optional<std::filesystem::path> SafePath(const std::filesystem::path& folder, std::string_view text);

bool FileExists(const std::filesystem::path& file);

// ReadFile() and ReadTextFile() read the whole file. When the file is missing, they return nothing, and log an error
// unless `ifMissing` is Silent. When the file exists but cannot be read, they throw std::system_error. Any thread may
// call them.
enum class IfMissing { Log, Silent };
std::optional<Bytes> ReadFile(const std::filesystem::path& file, IfMissing ifMissing = IfMissing::Log);
std::optional<std::string> ReadTextFile(const std::filesystem::path& file, IfMissing ifMissing = IfMissing::Log);

enum class FileAccess { Everybody, OwnerOnly };

// Writes a file piece by piece. Until Commit() is called, the data goes to a temporary file in the same folder, and the
// real file does not change. Commit() makes sure that all data is on the disk, and then replaces the real file. Missing
// folders are created. Throws std::system_error when anything fails.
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

// Removes the temporary files that FileWriters have left in this folder or below it. Keeps a file if the process that
// writes it is still running.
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
