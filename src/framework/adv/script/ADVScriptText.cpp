#include "framework/adv/script/ADVScriptText.h"

#include "core/Strings.h"
#include "core/Utf8.h"

namespace Orvel::ADV {

namespace {

// Steps over the next character if it is white space or, with `whiteSpace` false, if it is not. Returns whether
// `position` has moved.
bool StepOver(bool whiteSpace, std::string_view text, std::size_t& position)
{
    std::size_t next = position;
    if (position >= text.size() || Utf8::IsWhiteSpace(Utf8::Next(text, next)) != whiteSpace)
        return false;
    position = next;
    return true;
}

std::size_t EndOfRun(bool whiteSpace, std::string_view text, std::size_t position)
{
    while (StepOver(whiteSpace, text, position)) {
    }
    return position;
}

} // namespace

std::vector<ADVScriptText::SceneBlock> ADVScriptText::CutScenes(std::string_view text)
{
    std::vector<SceneBlock> scenes;
    const std::size_t lastBrace = text.rfind('}');
    if (lastBrace == text.npos)
        return scenes;
    for (std::size_t position = 0; (position = text.find('{', position)) < lastBrace;) {
        if (!StepOver(true, text, ++position))
            continue;
        // A "}" that directly follows the name is read as part of the name, unless it is the last "}" in the file.
        const std::size_t nameEnd = std::min(EndOfRun(false, text, position), lastBrace);
        const std::size_t start = EndOfRun(true, text, nameEnd), end = text.find('}', start);

        SceneBlock& scene = scenes.emplace_back(std::string(text.substr(position, nameEnd - position)));
        int number = static_cast<int>(std::ranges::count(text.substr(0, start), '\n'));
        for (const std::string& line : Split(text.substr(start, end - start), '\n'))
            scene.Lines.emplace_back(line, ++number);
        position = end + 1;
    }
    return scenes;
}

std::vector<std::string> ADVScriptText::DirectiveNames(std::string_view text, std::string_view keyword)
{
    const std::string opening = "(@" + std::string(keyword);
    std::vector<std::string> names;
    for (std::size_t position = 0; (position = text.find(opening, position)) != text.npos;) {
        if (!StepOver(true, text, position += opening.size()))
            continue;
        for (const std::size_t start = position; position < text.size();) {
            const std::size_t end = position;
            if (!StepOver(true, text, position)) {
                Utf8::Next(text, position);
            } else if (text.substr(position).starts_with("@)")) {
                for (const std::string& name : Split(ReplaceAll(text.substr(start, end - start), " ", ""), ','))
                    names.push_back(name);
                break;
            }
        }
    }
    std::erase(names, "");
    return names;
}

} // namespace Orvel::ADV
