#include "engine/layout/ThemeSheet.h"

#include "core/Installation.h"
#include "engine/math/Color.h"

#include <charconv>
#include <fmt/format.h>

namespace Engine {
namespace {

constexpr int DeepestReference = 16;

std::optional<ThemeSheet> current;
int revision = 0;

bool IsLetter(char c)
{
    return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
}

bool IsNamePart(char c)
{
    return IsLetter(c) || (c >= '0' && c <= '9');
}

// Returns the name with which the text begins; empty when there is none. A name begins with a letter and may have
// several parts with dots between them: "open.ease".
std::string_view LeadingName(std::string_view text)
{
    std::size_t end = 0;
    if (text.empty() || !IsLetter(text[0]))
        return {};
    while (end < text.size()
           && (IsNamePart(text[end]) || (text[end] == '.' && end + 1 < text.size() && IsLetter(text[end + 1]))))
        ++end;
    return text.substr(0, end);
}

// When the value is a colour and `rest` begins with an opacity such as "/40", applies the opacity and removes it from
// `rest`.
void ApplyOpacity(std::string& value, std::string_view& rest)
{
    if (!value.starts_with('#') || !rest.starts_with('/'))
        return;
    int percent = 0;
    const auto [end, error] = std::from_chars(rest.data() + 1, rest.data() + rest.size(), percent);
    const std::optional<Color> color = ParseColor(value);
    if (error != std::errc() || !color)
        return;
    value = color->WithAlpha(color->a * static_cast<float>(percent) / 100).ToHex();
    rest.remove_prefix(static_cast<std::size_t>(end - rest.data()));
}

std::string_view KindOf(const XmlElement& style)
{
    const XmlAttribute* kind = style.Find("for");
    return kind ? kind->value : std::string_view();
}

} // namespace

ThemeSheet& ThemeSheet::Current()
{
    if (!current) {
        ThemeSheet sheet;
        for (const auto& file : XmlFilesIn(ContentFolder() / "theme"))
            sheet.Add(XmlElement::Read(file));
        current = std::move(sheet);
    }
    return *current;
}

void ThemeSheet::Forget()
{
    current.reset();
    ++revision;
}

int ThemeSheet::Revision()
{
    return revision;
}

void ThemeSheet::Add(XmlElement theme)
{
    if (theme.tag != "Theme")
        theme.Fail("the root element of a theme file must be <Theme>");
    if (current)
        ++revision;
    for (XmlElement& element : theme.children) {
        if (element.tag == "Style")
            AddStyle(std::move(element));
        else
            AddValue(element);
    }
}

void ThemeSheet::AddValue(const XmlElement& element)
{
    const bool isMotion = element.tag == "Motion";
    if (!isMotion && element.tag != "Color" && element.tag != "TypeSize" && element.tag != "Measure")
        element.Fail("is not allowed here; a theme contains Color, TypeSize, Measure, Motion and Style");

    const XmlAttribute& name = element.Require("name");
    if (name.value.empty() || LeadingName(name.value) != name.value)
        name.Fail("a name must begin with a letter, and contain only letters and digits");
    const XmlAttribute& main = element.Require(isMotion ? "seconds" : "value");
    for (const XmlAttribute& attribute : element.attributes) {
        if (&attribute == &name)
            continue;
        if (&attribute != &main && !isMotion)
            attribute.Fail("there is no such attribute here");
        const std::string key = &attribute == &main ? name.value : name.value + "." + attribute.name;
        const auto [entry, isNew] = _values.emplace(key, attribute);
        if (!isNew)
            name.Fail(fmt::format("${} is already defined in {}", key, entry->second.source.ToString()));
    }
}

void ThemeSheet::AddStyle(XmlElement style)
{
    const XmlAttribute* name = style.Find("name");
    if (!name)
        style.Require("for");
    std::vector<XmlElement>& namesakes = _styles[name ? name->value : ""];
    for (const XmlElement& other : namesakes) {
        if (KindOf(other) == KindOf(style))
            style.Fail("this style is already defined in " + other.source.ToString());
    }
    namesakes.push_back(std::move(style));
}

const std::vector<XmlElement>& ThemeSheet::StylesNamed(std::string_view name) const
{
    static const std::vector<XmlElement> none;
    const auto found = _styles.find(name);
    return found == _styles.end() ? none : found->second;
}

std::string ThemeSheet::Substitute(const XmlAttribute& attribute, const Variables& variables) const
{
    return Substitute(attribute, variables, 0);
}

std::string ThemeSheet::Substitute(const XmlAttribute& attribute, const Variables& variables, int depth) const
{
    if (depth > DeepestReference)
        attribute.Fail("the value refers to itself");

    std::string result;
    std::string_view rest = attribute.value;
    for (auto dollar = rest.find('$'); dollar != rest.npos; dollar = rest.find('$')) {
        result += rest.substr(0, dollar);
        rest.remove_prefix(dollar + 1);
        const std::string_view name = LeadingName(rest);
        if (name.empty()) {
            result += '$';
            rest.remove_prefix(rest.starts_with('$') ? 1 : 0);
            continue;
        }
        rest.remove_prefix(name.size());

        std::string value;
        if (const auto variable = variables.find(name); variable != variables.end())
            value = variable->second;
        else if (const auto known = _values.find(name); known != _values.end())
            value = Substitute(known->second, {}, depth + 1);
        else
            attribute.Fail(fmt::format("the theme has no ${}", name));
        ApplyOpacity(value, rest);
        result += value;
    }
    return result += rest;
}

} // namespace Engine
