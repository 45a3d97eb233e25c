#include "tools/pack/WordValue.h"

#include "core/Strings.h"
#include "master/RecurringDate.h"

namespace Packer {
namespace {

using Codecs::As;

[[noreturn]] void Fail(const Word& word, std::string_view expected)
{
    const std::string found = word.Written == Word::Form::List ? "a list" : fmt::format("\"{}\"", word.Text);
    throw Problem(word.Where, fmt::format("expected {}, found {}", expected, found));
}

template <class T> T Expect(std::optional<T> value, const Word& word, std::string_view expected)
{
    if (!value)
        Fail(word, expected);
    return *value;
}

Date ReadDate(const Word& word)
{
    const std::optional<Date> recurring = RecurringDate::Parse(word.Text);
    return Expect(recurring ? recurring : Date::Parse(word.Text), word,
                  "a date such as 2024-03-10, 2024-03-10T15:00, 2/5+0T06:00 or *-12-31T18:00");
}

void ReadInteger(const Word& word, const Codec& type, void* value)
{
    std::optional<std::int64_t> number = ParseLong(word.Text);
    if (!number && type.Names) {
        std::vector<std::string_view> names;
        for (const EnumTable::Entry& entry : type.Names().Entries())
            names.push_back(entry.Name);
        const EnumTable::Entry* entry = type.Names().Find(word.Text);
        if (!entry)
            Fail(word, fmt::format("one of {}", fmt::join(names, ", ")));
        number = entry->Value;
    }
    if (!type.SetInteger(value, Expect(number, word, "a whole number")))
        Fail(word, fmt::format("a number that fits into {} bits", 8 * type.Size));
}

} // namespace

void ReadWord(const Word& word, const Codec& type, void* value)
{
    using Kind = Codec::Kind;
    switch (type.Is) {
    case Kind::Bool:
        if (word.Text != "true" && word.Text != "false")
            Fail(word, "true or false");
        As<bool>(value) = word.Text == "true";
        return;
    case Kind::Integer:
    case Kind::Enum:
        return ReadInteger(word, type, value);
    case Kind::Float:
        As<float>(value) = Expect(ParseFloat(word.Text), word, "a number");
        return;
    case Kind::Double:
        As<double>(value) = Expect(ParseDouble(word.Text), word, "a number");
        return;
    case Kind::Text:
        if (word.Written == Word::Form::List)
            Fail(word, "a text");
        As<std::string>(value) = word.Text;
        return;
    case Kind::Date:
        As<Date>(value) = ReadDate(word);
        return;
    case Kind::Nullable:
        return ReadWord(word, *type.Element, type.Create(value));
    case Kind::List:
        if (word.Written != Word::Form::List)
            Fail(word, "a list in [ ]");
        type.Clear(value);
        for (const Word& item : word.Items)
            type.Add(value, [&](void*, void* element) { ReadWord(item, *type.Element, element); });
        return;
    default:
        throw Problem(word.Where, "members of this type cannot be written in a table");
    }
}

} // namespace Packer
