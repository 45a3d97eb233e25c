#pragma once

#include "framework/adv/script/ADVCommandBase.h"
#include "framework/adv/script/ADVTrimmedLine.h"

#include <deque>

namespace Orvel::ADV {

// Turns the lines of a scene into commands. Also parses the commands that follow a "＠" in the line of a message.
class ADVCommandParser {
public:
    // `resourceLabel` is the name of the scene in log messages. `file` is the name of the script file, which each
    // command stores in its Place, and which errors report.
    ADVCommandParser(Ref<ADVFunctionProvider> functionProvider, std::string resourceLabel, std::string file,
                     std::vector<ADVTrimmedLine> lines);

    // Reads the commands of a block, up to its "［@End：］" or to the last line. With `isSubCommandFilter`, skips the
    // commands that are not allowed behind a "＠" in a message. Throws ADVScriptError when a command has a mistake.
    ADVCommandList CreateCommandList(bool isSubCommandFilter = false);

private:
    const ADVTrimmedLine* ReadNext();
    // Returns null at the end of the block.
    std::shared_ptr<ADVCommandBase> NextCommand();
    std::shared_ptr<ADVCommandBase> CreateCommand(const ADVTrimmedLine& line);
    std::shared_ptr<ADVCommandBase> CreateCommandByResolver(const ADVTrimmedLine& line) const;
    std::shared_ptr<ADVCommandBase> CreateMessage(const ADVTrimmedLine& firstLine);
    void PrintError(const std::string& message) const;

    Ref<ADVFunctionProvider> _functionProvider;
    std::string _resourceLabel;
    std::string _file;
    std::vector<ADVTrimmedLine> _lines;
    std::size_t _readCount = 0;
    int _depth = 0;
    // ADVCommandParseRules can turn a comment line into a command. If the comment line is inside a message, its command
    // is kept here, and runs after the message.
    std::deque<std::shared_ptr<ADVCommandBase>> _stockedCommands;
};

} // namespace Orvel::ADV
