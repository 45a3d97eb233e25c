#include "server/players/PlayerTexts.h"

#include "core/RecordTable.h"
#include "core/Utf8.h"
#include "server/calls/Refusal.h"
#include "server/system/ServerContent.h"

namespace Server {

using Shared::Services::ApiStatusCode;

namespace {

struct RefusedWords {
    static constexpr const char* FileName = "RefusedWords.json";

    std::vector<std::string> Words;

    static const RecordTable<RefusedWords>& Describe()
    {
        static const RecordTable<RefusedWords> table{"RefusedWords", {"Words", &RefusedWords::Words}};
        return table;
    }
};

using Range = std::pair<char32_t, char32_t>;

// Characters that are invisible although they do not count as white space: fillers, joiners, selectors and other marks.
constexpr Range Invisible[] = {
    {0xAD, 0xAD},     {0x34F, 0x34F},     {0x115F, 0x1160},   {0x17B4, 0x17B5},   {0x180B, 0x180F}, {0x200B, 0x200D},
    {0x2060, 0x2065}, {0x2800, 0x2800},   {0x3164, 0x3164},   {0xFE00, 0xFE0F},   {0xFEFF, 0xFEFF}, {0xFFA0, 0xFFA0},
    {0xFFF0, 0xFFFB}, {0x1BCA0, 0x1BCA3}, {0x1D173, 0x1D17A}, {0xE0000, 0xE0FFF},
};

// Control characters, such as those that break the line or change the writing direction of what follows.
constexpr Range Controls[] = {
    {0, 0x1F}, {0x7F, 0x9F}, {0x61C, 0x61C}, {0x200E, 0x200F}, {0x2028, 0x202E}, {0x2066, 0x206F},
};

bool IsAmong(std::span<const Range> ranges, char32_t character)
{
    return std::ranges::any_of(ranges,
                               [&](Range range) { return range.first <= character && character <= range.second; });
}

// Returns the text in lower case, without blanks and invisible characters, because players could use all of these to
// hide a refused word.
std::u32string Folded(std::string_view text)
{
    std::u32string folded;
    for (const char32_t character : Utf8::Decode(text))
        if (!Utf8::IsWhiteSpace(character) && !IsAmong(Invisible, character))
            folded += Utf8::FoldCase(character);
    return folded;
}

bool IsControl(char32_t character)
{
    return IsAmong(Controls, character);
}

} // namespace

void CheckPlayerText(std::string_view text, CommonValueType maxLength, Blank blank)
{
    const std::u32string folded = Folded(text);
    Require(std::cmp_less_equal(Utf8::Length(text), CommonValueTypeExtensions::GetValue(maxLength))
                && (blank == Blank::Allowed || !folded.empty()),
            ApiStatusCode::StringLengthNotCorrect);
    Require(Utf8::IsValid(text) && std::ranges::none_of(Utf8::Decode(text), IsControl),
            ApiStatusCode::StringNGWordIncluded);

    for (const std::string& word : ServerContent<RefusedWords>().Words)
        Require(!folded.contains(Folded(word)), ApiStatusCode::StringNGWordIncluded);
}

} // namespace Server
