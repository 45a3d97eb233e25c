#pragma once

#include <cstddef>
#include <string>
#include <string_view>

// Texts are UTF-8 in std::string. Bytes that are no character read as U+FFFD, one for each.
namespace Engine::Utf8 {

inline constexpr char32_t Replacement = 0xFFFD;

// The character that starts at the position, which lies inside the text and moves behind that character.
char32_t Next(std::string_view text, std::size_t& position);
void Append(std::string& text, char32_t character);

std::u32string Decode(std::string_view text);
std::string Encode(std::u32string_view characters);
bool IsValid(std::string_view text);

// In characters.
std::size_t Length(std::string_view text);
std::string_view Substring(std::string_view text, std::size_t start, std::size_t count = std::string_view::npos);

bool IsWhiteSpace(char32_t character);
// The small letter for a Latin, Greek, Cyrillic or full-width capital; every other character as it is.
char32_t FoldCase(char32_t character);

} // namespace Engine::Utf8
