#pragma once

#include "core/OrderedMap.h"
#include "framework/adv/ADVSingletonDataBase.h"
#include "framework/adv/script/ADVCommandBase.h"

namespace Orvel::ADV {

// The rules that tell which lines of a script are comments.
struct ADVCommandParseRules : ADVSingletonDataBase<ADVCommandParseRules> {
    // Called with the whole comment line. May return a command, which then runs in place of the comment, or null.
    using CommentFactory = std::function<std::shared_ptr<ADVCommandBase>(const std::string& line)>;

    ADVCommandParseRules() { InitializeByDefaultRule(); }

    void InitializeByDefaultRule()
    {
        const auto logComment = [](const std::string& line) {
            ADVDebugLog::Log("コメント : " + line);
            return nullptr;
        };
        CommentRules = {{";", nullptr}, {"#", nullptr}, {"//", logComment}};
    }

    void CopyFrom(const ADVCommandParseRules& other) { CommentRules = other.CommentRules; }

    // Each key is the beginning of a comment line. When several keys fit, the first one counts.
    OrderedMap<std::string, CommentFactory> CommentRules;
};

} // namespace Orvel::ADV
