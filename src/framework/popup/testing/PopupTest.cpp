#include "framework/popup/testing/PopupTest.h"

#include "engine/text/Label.h"

#include <fmt/ranges.h>

void PopupTest::AwaitText(std::string_view text, float timeLimit)
{
    try {
        StepUntil([text] { return Shows(text); }, timeLimit);
    } catch (const std::exception& error) {
        throw std::runtime_error(fmt::format("Nothing shows \"{}\". {}", text, error.what()));
    }
}

void PopupTest::PressAll(const std::vector<const char*>& namesOrTexts)
{
    for (const char* widget : namesOrTexts)
        Press(widget);
}

void PopupTest::LongPress(Target target)
{
    FingerDown(CenterOf(target));
    StepSeconds(0.6f);
    FingerUp(CenterOf(target));
    Settle();
}

void PopupTest::Acknowledge(std::string_view message, std::string_view button)
{
    AwaitText(message);
    Press(button);
    Settle();
}

std::vector<std::string> PopupTest::TextsOf(std::string_view name)
{
    const Ref<Node> node = Named(name);
    if (!node)
        throw std::runtime_error(fmt::format("Nothing named \"{}\" is shown", name));
    return TextsOf(node);
}

std::vector<std::string> PopupTest::TextsOf(Target target)
{
    std::vector<std::string> texts;
    for (const Ref<Label>& label : target.node->FindAll<Label>())
        texts.push_back(label->TextWithoutTags());
    return texts;
}

std::string PopupTest::TextOf(std::string_view name)
{
    return fmt::to_string(fmt::join(TextsOf(name), " "));
}
