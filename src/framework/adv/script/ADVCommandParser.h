#pragma once

#include "framework/adv/script/ADVCommandBase.h"
#include "framework/adv/script/ADVTrimmedLine.h"

#include <deque>

namespace Orvel::ADV {

// Makes commands of the lines of one scene, or of what stands behind the text in the line of a message.
class ADVCommandParser {
public:
    // The label names the scene in the log, the file is for the places of commands and errors.
    ADVCommandParser(Ref<ADVFunctionProvider> functionProvider, std::string resourceLabel, std::string file,
                     std::vector<ADVTrimmedLine> lines);

    // Reads up to the end, or to an end line that closes no block. Throws ADVScriptError.
    ADVCommandList CreateCommandList(bool isSubCommandFilter = false);

private:
    const ADVTrimmedLine* ReadNext();
    // Null at the end of the block.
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
    // What comments inside a message have made; they follow the message.
    std::deque<std::shared_ptr<ADVCommandBase>> _stockedCommands;
};

} // namespace Orvel::ADV
