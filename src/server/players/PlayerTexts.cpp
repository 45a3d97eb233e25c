#include "server/players/PlayerTexts.h"

#include "core/RecordTable.h"
#include "core/Strings.h"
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

// Neither capitals nor blanks between its letters hide a word.
std::u32string Folded(std::string_view text)
{
    std::u32string folded;
    for (const char32_t character : Utf8::Decode(text))
        if (!Utf8::IsWhiteSpace(character))
            folded += Utf8::FoldCase(character);
    return folded;
}

bool IsControl(char32_t character)
{
    return character < 0x20 || (character >= 0x7F && character < 0xA0);
}

} // namespace

void CheckPlayerText(std::string_view text, CommonValueType maxLength, Blank blank)
{
    Require(std::cmp_less_equal(Utf8::Length(text), CommonValueTypeExtensions::GetValue(maxLength))
                && (blank == Blank::Allowed || !Trim(text).empty()),
            ApiStatusCode::StringLengthNotCorrect);
    Require(Utf8::IsValid(text) && std::ranges::none_of(Utf8::Decode(text), IsControl),
            ApiStatusCode::StringNGWordIncluded);

    const std::u32string folded = Folded(text);
    for (const std::string& word : ServerContent<RefusedWords>().Words)
        Require(!folded.contains(Folded(word)), ApiStatusCode::StringNGWordIncluded);
}

} // namespace Server
