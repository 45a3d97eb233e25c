#include "framework/adv/ADVUtility.h"

#include "core/Strings.h"

namespace Orvel::ADV {

namespace {

// Replaces "/folder/../" in the path by "/". Nested or successive ones, as in "/a/b/../../c" and "/a/../b/../c", need
// another call.
std::string WithoutDetours(std::string_view path)
{
    constexpr std::string_view Up = "/../";
    std::string result;
    while (!path.empty()) {
        const std::size_t folderEnd = path.front() == '/' ? path.find('/', 1) : path.npos;
        result += path.front();
        const bool isDetour = folderEnd != path.npos && folderEnd > 1 && path.substr(folderEnd).starts_with(Up);
        path.remove_prefix(isDetour ? folderEnd + Up.size() : 1);
    }
    return result;
}

} // namespace

std::string ADVUtility::Trim(std::string_view targetStr)
{
    constexpr std::string_view WideBlank = "　";
    while (targetStr.starts_with(' ') || targetStr.starts_with(WideBlank))
        targetStr.remove_prefix(targetStr.front() == ' ' ? 1 : WideBlank.size());
    while (targetStr.ends_with(' ') || targetStr.ends_with(WideBlank))
        targetStr.remove_suffix(targetStr.back() == ' ' ? 1 : WideBlank.size());
    return std::string(targetStr);
}

std::vector<std::string> ADVUtility::SplitNewline(std::string_view targetStr)
{
    return Split(ReplaceAll(targetStr, "\r\n", "\n"), '\n');
}

std::vector<std::string> ADVUtility::SplitOn(std::string_view text, std::string_view separator)
{
    std::vector<std::string> pieces;
    for (std::size_t end; (end = text.find(separator)) != text.npos; text.remove_prefix(end + separator.size()))
        pieces.emplace_back(text.substr(0, end));
    pieces.emplace_back(text);
    return pieces;
}

std::string ADVUtility::NormalizePath(std::string_view targetStr)
{
    std::string path = ReplaceAll(targetStr, "\\", "/");
    while (path.contains("//"))
        path = ReplaceAll(path, "//", "/");
    path = ReplaceAll(ReplaceAll(path, ":/", "://"), "/./", "/");
    for (std::string shorter; (shorter = WithoutDetours(path)) != path;)
        path = shorter;
    return path;
}

} // namespace Orvel::ADV
