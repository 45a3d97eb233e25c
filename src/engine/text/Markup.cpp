#include "engine/text/Markup.h"

#include <charconv>
#include <cmath>

#include "core/Utf8.h"

namespace Engine {

namespace {

constexpr std::string_view LiteralBegin = "<noparse>";
constexpr std::string_view LiteralEnd = "</noparse>";
constexpr char32_t SpriteCharacter = 0xFFFC;
constexpr float LargestNumber = 10000;

std::string_view WithoutQuotes(std::string_view value)
{
    const bool isQuoted = value.size() >= 2 && value.front() == '"' && value.back() == '"';
    return isQuoted ? value.substr(1, value.size() - 2) : value;
}

// Reads a length such as "12", "12px", "0.5em" or "50%".
std::optional<TextLength> ParseLength(std::string_view text)
{
    if (text.starts_with('+'))
        text.remove_prefix(1);
    float number = 0;
    const auto [end, error] = std::from_chars(text.begin(), text.end(), number, std::chars_format::fixed);
    if (error != std::errc{} || !(std::abs(number) <= LargestNumber))
        return {};

    const std::string_view unit(end, text.end());
    if (unit.empty() || unit == "px")
        return TextLength{.units = number};
    if (unit == "em")
        return TextLength{.ems = number};
    if (unit == "%")
        return TextLength{.ems = number / 100};
    return {};
}

std::optional<TextLength> ParseSize(std::string_view text)
{
    std::optional<TextLength> size = ParseLength(text);
    if (size && (text.starts_with('+') || text.starts_with('-')))
        size->ems += 1;
    return size;
}

// Keeps track of the tags of one kind, such as <color>. An opening tag sets `current` to the value in the tag. The
// closing tag restores the value that `current` had before.
template <class T> class TagStack {
public:
    explicit TagStack(T& current) : _current(current) {}

    bool Open(const std::optional<T>& value)
    {
        if (value)
            _former.push_back(std::exchange(_current, *value));
        return value.has_value();
    }

    bool Close()
    {
        if (!_former.empty()) {
            _current = _former.back();
            _former.pop_back();
        }
        return true;
    }

private:
    T& _current;
    std::vector<T> _former;
};

class MarkupReader {
public:
    explicit MarkupReader(MarkedText& result) : _result(result) {}

    void Read(std::string_view text)
    {
        while (!text.empty()) {
            if (text.starts_with(LiteralBegin)) {
                text.remove_prefix(LiteralBegin.size());
                const size_t end = text.find(LiteralEnd);
                AddLiterally(text.substr(0, end));
                text.remove_prefix(end == text.npos ? text.size() : end + LiteralEnd.size());
            } else if (!TakeTag(text)) {
                const size_t end = std::min(text.find('<', 1), text.size());
                AddLiterally(text.substr(0, end));
                text.remove_prefix(end);
            }
        }
    }

    void AddLiterally(std::string_view text)
    {
        for (size_t at = 0; at < text.size();)
            Add(Utf8::Next(text, at));
    }

private:
    MarkedCharacter& Add(char32_t code)
    {
        if (_next.link >= 0)
            ++_result.links[_next.link].length;
        _next.code = code;
        return _result.characters.emplace_back(_next);
    }

    bool TakeTag(std::string_view& text)
    {
        if (text.front() != '<')
            return false;
        const size_t end = text.find_first_of("<>", 1);
        if (end == text.npos || text[end] != '>')
            return false;

        const std::string_view tag = text.substr(1, end - 1);
        const size_t equals = tag.find('=');
        if (!(equals == tag.npos ? Close(tag) : Open(tag.substr(0, equals), WithoutQuotes(tag.substr(equals + 1)))))
            return false;
        text.remove_prefix(end + 1);
        return true;
    }

    bool Open(std::string_view name, std::string_view value)
    {
        if (name == "color") {
            const std::optional<Color> color = ParseColor(value);
            return color && _colors.Open(std::make_optional(color));
        }
        if (name == "size")
            return _sizes.Open(ParseSize(value));
        if (name == "cspace")
            return _spacings.Open(ParseLength(value));
        if (name == "sprite")
            return AddSprite(value);
        if (name == "link") {
            _next.link = static_cast<int>(_result.links.size());
            _result.links.push_back({std::string(value), static_cast<int>(_result.characters.size())});
            return true;
        }
        return false;
    }

    bool Close(std::string_view tag)
    {
        if (tag == "/color")
            return _colors.Close();
        if (tag == "/size")
            return _sizes.Close();
        if (tag == "/cspace")
            return _spacings.Close();
        if (tag == "/link")
            _next.link = -1;
        return tag == "/link";
    }

    bool AddSprite(std::string_view number)
    {
        int sprite = -1;
        if (std::from_chars(number.begin(), number.end(), sprite).ptr != number.end() || sprite < 0)
            return false;
        Add(SpriteCharacter).sprite = sprite;
        return true;
    }

    MarkedText& _result;
    MarkedCharacter _next;
    TagStack<std::optional<Color>> _colors{_next.color};
    TagStack<TextLength> _sizes{_next.size};
    TagStack<TextLength> _spacings{_next.spacing};
};

} // namespace

void MarkedText::ReadMarkup(std::string_view text)
{
    characters.clear();
    links.clear();
    MarkupReader(*this).Read(text);
}

void MarkedText::ReadLiterally(std::string_view text)
{
    characters.clear();
    links.clear();
    MarkupReader(*this).AddLiterally(text);
}

std::string MarkedText::WithoutTags() const
{
    std::string text;
    for (const MarkedCharacter& character : characters)
        if (character.sprite < 0)
            Utf8::Append(text, character.code);
    return text;
}

std::string EscapeMarkup(std::string_view text)
{
    std::string markup(LiteralBegin);
    // A "</noparse>" in the text itself would end the literal part too early. So the text is split behind the "<", and
    // each piece is put between <noparse> tags of its own.
    for (size_t tag; (tag = text.find(LiteralEnd)) != text.npos; text.remove_prefix(tag + 1))
        markup.append(text.substr(0, tag + 1)).append(LiteralEnd).append(LiteralBegin);
    return markup.append(text).append(LiteralEnd);
}

} // namespace Engine
