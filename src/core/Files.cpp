#include "core/Files.h"

#include <atomic>
#include <cerrno>
#include <csignal>
#include <system_error>

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include "core/Log.h"
#include "core/Strings.h"

namespace Engine {
namespace {

namespace fs = std::filesystem;

// The temporary file of a FileWriter is in the same folder as the real file, and is called
// NAME.PROCESS-COUNT.unfinished. PROCESS is the id of the process that writes it, and COUNT differs for each FileWriter
// of the process.
constexpr std::string_view UnfinishedEnding = ".unfinished";

[[noreturn]] void Fail(std::string_view action, const fs::path& file)
{
    const int cause = errno;
    throw std::system_error(cause, std::generic_category(), fmt::format("Cannot {} {}", action, file.string()));
}

struct OpenFile {
    ~OpenFile()
    {
        if (Descriptor >= 0)
            close(Descriptor);
    }

    const int Descriptor;
};

bool IsLeftover(const fs::path& file)
{
    if (file.extension() != UnfinishedEnding)
        return false;
    const std::string writer = file.stem().extension();
    const std::optional<int> process = ParseInt(Split(ReplaceAll(writer, ".", ""), '-').front());
    return process > 0 && kill(*process, 0) != 0 && errno == ESRCH;
}

} // namespace

bool IsSafePath(std::string_view text)
{
    if (text.contains('\\') || text.contains(':') || text.contains('\0'))
        return false;
    for (const std::string& part : Split(text, '/'))
        if (part.empty() || part == "." || part == "..")
            return false;
    return true;
}

std::optional<fs::path> SafePath(std::string_view text)
{
    if (IsSafePath(text))
        return fs::path(text);
    LOG_ERROR("The path {:?} is not allowed", text);
    return std::nullopt;
}

std::optional<fs::path> SafePath(const fs::path& folder, std::string_view text)
{
    const std::optional<fs::path> path = SafePath(text);
    return path ? std::optional(folder / *path) : std::nullopt;
}

bool FileExists(const fs::path& file)
{
    std::error_code ignored;
    return fs::is_regular_file(file, ignored);
}

std::optional<Bytes> ReadFile(const fs::path& file, IfMissing ifMissing)
{
    const OpenFile opened{open(file.c_str(), O_RDONLY | O_CLOEXEC)};
    if (opened.Descriptor < 0 && (errno == ENOENT || errno == ENOTDIR)) {
        if (ifMissing == IfMissing::Log)
            LOG_ERROR("The file {} is missing", file.string());
        return std::nullopt;
    }
    struct stat status{};
    if (opened.Descriptor < 0 || fstat(opened.Descriptor, &status) != 0)
        Fail("open", file);

    // One byte more than the file's size, so that the last read() can find the end of the file without a larger buffer.
    Bytes bytes(status.st_size + 1);
    std::size_t filled = 0;
    while (const ssize_t count = read(opened.Descriptor, bytes.data() + filled, bytes.size() - filled)) {
        if (count < 0 && errno != EINTR)
            Fail("read", file);
        filled += std::max<ssize_t>(count, 0);
        if (filled == bytes.size())
            bytes.resize(2 * filled + 4096);
    }
    bytes.resize(filled);
    return bytes;
}

std::optional<std::string> ReadTextFile(const fs::path& file, IfMissing ifMissing)
{
    const std::optional<Bytes> bytes = ReadFile(file, ifMissing);
    return bytes ? std::optional(std::string(AsText(*bytes))) : std::nullopt;
}

FileWriter::FileWriter(fs::path file, FileAccess access) : _file(fs::absolute(file))
{
    static std::atomic<unsigned> count = 0;
    _unfinishedFile = fmt::format("{}.{}-{}{}", _file.string(), getpid(), count++, UnfinishedEnding);
    fs::create_directories(_file.parent_path());
    unlink(_unfinishedFile.c_str());
    const mode_t mode = access == FileAccess::OwnerOnly ? 0600 : 0644;
    _descriptor = open(_unfinishedFile.c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC, mode);
    if (_descriptor < 0)
        Fail("create", _file);
}

FileWriter::~FileWriter()
{
    if (_descriptor >= 0) {
        close(_descriptor);
        unlink(_unfinishedFile.c_str());
    }
}

void FileWriter::Write(ByteView bytes)
{
    while (!bytes.empty()) {
        const ssize_t count = write(_descriptor, bytes.data(), bytes.size());
        if (count < 0 && errno != EINTR)
            Fail("write", _file);
        bytes = bytes.subspan(std::max<ssize_t>(count, 0));
    }
}

void FileWriter::Commit()
{
    if (fdatasync(_descriptor) != 0 || rename(_unfinishedFile.c_str(), _file.c_str()) != 0)
        Fail("write", _file);
    close(std::exchange(_descriptor, -1));
}

void WriteFile(const fs::path& file, ByteView bytes, FileAccess access)
{
    FileWriter writer(file, access);
    writer.Write(bytes);
    writer.Commit();
}

void WriteTextFile(const fs::path& file, std::string_view text, FileAccess access)
{
    WriteFile(file, AsBytes(text), access);
}

void SetFileAside(const fs::path& file)
{
    if (fs::exists(file))
        fs::rename(file, file.string() + ".damaged");
}

void RemoveLeftovers(const fs::path& folder)
{
    std::error_code ignored;
    std::vector<fs::path> leftovers;
    for (fs::recursive_directory_iterator entry(folder, ignored), end; entry != end; entry.increment(ignored))
        if (IsLeftover(entry->path()))
            leftovers.push_back(entry->path());
    for (const fs::path& leftover : leftovers)
        fs::remove(leftover, ignored);
}

TemporaryFolder::TemporaryFolder() : _process(getpid())
{
    std::string name = fs::temp_directory_path() / "yeli-XXXXXX";
    if (!mkdtemp(name.data()))
        Fail("create", name);
    _path = name;
}

TemporaryFolder::~TemporaryFolder()
{
    // When a forked child process exits, it must not remove the folder of its parent.
    std::error_code ignored;
    if (getpid() == _process)
        fs::remove_all(_path, ignored);
}

} // namespace Engine
