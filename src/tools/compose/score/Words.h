#pragma once

#include <span>
#include <string>
#include <vector>

// The smallest pieces of scores and recipes. What is no number throws std::runtime_error.
namespace Compose {

using Words = std::vector<std::string>;

Words SplitWords(std::string_view text);
int ToWhole(std::string_view word);
float ToNumber(std::string_view word);

// Puts "place: " before the message of whatever `work` throws.
template <class Work> auto At(const std::string& place, Work work)
try {
    return work();
} catch (const std::exception& error) {
    throw std::runtime_error(place + ": " + error.what());
}

// Throws when there is no such file.
std::string TextOf(const std::filesystem::path& file);

// Hands over each line that has more than a comment, without that. Errors get the file's name and the line's number.
void ForEachLine(std::string_view text, const std::string& fileName,
                 const std::function<void(std::string_view line, const std::string& place)>& read);

} // namespace Compose
