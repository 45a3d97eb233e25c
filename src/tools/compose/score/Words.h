#pragma once

#include <span>
#include <string>
#include <vector>

// Helps to read scores and recipes. ToWhole() and ToNumber() throw std::runtime_error when the word is no number.
namespace Compose {

using Words = std::vector<std::string>;

Words SplitWords(std::string_view text);
int ToWhole(std::string_view word);
float ToNumber(std::string_view word);

// Runs `work`. If it throws an error, throws one with `place` in front of the message, to tell where the mistake is.
template <class Work> auto At(const std::string& place, Work work)
try {
    return work();
} catch (const std::exception& error) {
    throw std::runtime_error(place + ": " + error.what());
}

// Returns the text of a file. Throws when there is no such file.
std::string TextOf(const std::filesystem::path& file);

// Calls `read` for each line of a text, without comments and empty lines. `place` is the file's name and the line's
// number, which are also put in front of the message of every error.
void ForEachLine(std::string_view text, const std::string& fileName,
                 const std::function<void(std::string_view line, const std::string& place)>& read);

} // namespace Compose
