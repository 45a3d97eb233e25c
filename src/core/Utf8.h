#pragma once

#include <cstddef>
#include <string>
#include <string_view>

// For texts in UTF-8, which are held by std::string. Each byte that does not belong to a valid character is read as
// U+FFFD.
namespace Engine::Utf8 {

inline constexpr char32_t Replacement = 0xFFFD;

// Returns the character that starts at `position`, and moves `position` behind it. `position` must lie inside the text.
char32_t Next(std::string_view text, std::size_t& position);
void Append(std::string& text, char32_t character);

std::u32string Decode(std::string_view text);
std::string Encode(std::u32string_view characters);
bool IsValid(std::string_view text);

// Length() and Substring() count characters, not bytes.
std::size_t Length(std::string_view text);
std::string_view Substring(std::string_view text, std::size_t start, std::size_t count = std::string_view::npos);

bool IsWhiteSpace(char32_t character);
// Returns the small letter for the common Latin, Greek, Cyrillic and full-width capital letters, and every other
// character unchanged.
char32_t FoldCase(char32_t character);

} // namespace Engine::Utf8
