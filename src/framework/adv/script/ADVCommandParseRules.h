#pragma once

#include "core/OrderedMap.h"
#include "framework/adv/ADVSingletonDataBase.h"
#include "framework/adv/script/ADVCommandBase.h"

namespace Orvel::ADV {

// Which lines of a script are comments.
struct ADVCommandParseRules : ADVSingletonDataBase<ADVCommandParseRules> {
    // Gets the whole line, and may make a command of it.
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

    // By what the line begins with; the first that fits holds.
    OrderedMap<std::string, CommentFactory> CommentRules;
};

} // namespace Orvel::ADV
