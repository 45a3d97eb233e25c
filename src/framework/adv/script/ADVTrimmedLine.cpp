#include "framework/adv/script/ADVTrimmedLine.h"

#include "framework/adv/script/ADVCommandParseRules.h"

namespace Orvel::ADV {

namespace {

const ADVCommandParseRules::CommentFactory* CommentRuleOf(const std::string& text)
{
    for (const auto& [prefix, factory] : ADVCommandParseRules::Instance().CommentRules) {
        if (!text.empty() && text.starts_with(prefix))
            return &factory;
    }
    return nullptr;
}

} // namespace

ADVTrimmedLine::ADVTrimmedLine(std::string_view line, int number) : Number(number)
{
    if (const std::size_t start = line.find_first_not_of('\t'); start != line.npos)
        Text = line.substr(start, line.find_last_not_of('\t') + 1 - start);
}

bool ADVTrimmedLine::IsCommentLine() const
{
    return CommentRuleOf(Text);
}

bool ADVTrimmedLine::InvokeComment(std::shared_ptr<ADVCommandBase>& command) const
{
    const auto* rule = CommentRuleOf(Text);
    command = rule && *rule ? (*rule)(Text) : nullptr;
    return rule;
}

} // namespace Orvel::ADV
