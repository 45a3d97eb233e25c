#pragma once

#include <memory>
#include <string>

namespace Orvel::ADV {

class ADVCommandBase;

// A line of a script, without the tabs at its beginning and end. Spaces are kept, so a line that begins with a space is
// never a command.
struct ADVTrimmedLine {
    explicit ADVTrimmedLine(std::string_view line = {}, int number = 0);

    bool IsCommandLine() const { return Text.starts_with("［"); }
    bool IsEndLine() const { return Text == "［@End：］"; }
    bool IsCommentLine() const;
    // Returns the same as IsCommentLine(). Also calls the function that ADVCommandParseRules has for this kind of
    // comment, if any. `command` is set to the command that this function returns, and otherwise to null.
    bool InvokeComment(std::shared_ptr<ADVCommandBase>& command) const;

    std::string Text;
    int Number; // line number in the script file
};

} // namespace Orvel::ADV
