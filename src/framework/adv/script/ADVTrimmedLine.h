#pragma once

#include <memory>
#include <string>

namespace Orvel::ADV {

class ADVCommandBase;

// A line of a script without the tabs at its ends. Blanks stay: they keep a line from being a command.
struct ADVTrimmedLine {
    explicit ADVTrimmedLine(std::string_view line = {}, int number = 0);

    bool IsCommandLine() const { return Text.starts_with("［"); }
    bool IsEndLine() const { return Text == "［@End：］"; }
    bool IsCommentLine() const;
    // Whether it is a comment, and the command that its rule makes of it, if any.
    bool InvokeComment(std::shared_ptr<ADVCommandBase>& command) const;

    std::string Text;
    int Number; // in its file
};

} // namespace Orvel::ADV
