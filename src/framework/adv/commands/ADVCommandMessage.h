#pragma once

#include "framework/adv/script/ADVCommandPlayer.h"
#include "framework/adv/script/ADVTrimmedLine.h"

namespace Orvel::ADV {

// A message of one or more lines, which is typed out character by character. The commands behind a "＠" in a line start
// when this line begins to appear, or later if commands of the previous line are still running.
class ADVCommandMessage : public ADVCommandBase {
public:
    explicit ADVCommandMessage(std::vector<ADVTrimmedLine> lines) : _rawLines(std::move(lines)) {}

    // Parses the commands inside the lines. This happens when the script is loaded, so that mistakes are found early
    // and the needed files can be downloaded.
    void Initialize() override;

    std::string GetConvertedMessage() const;
    ADVCommandList SubCommands() const;
    // The lines in which the text behind a "＠" is ignored, because it is not a command, or because it is a command
    // that must not be used inside a message.
    const std::vector<ADVScriptPlace>& Losses() const { return _losses; }

private:
    struct SubCommandData {
        std::string Message;
        ADVCommandPlayer Player;
    };
    // How far the typing of the message has come. Each run of this command creates a Progress of its own.
    struct Progress {
        std::size_t startedLines = 0;
        bool isCutShort = false;
    };

    Task<> DoCommandAsync() override;
    Task<> DoSubCommandAsync(std::shared_ptr<Progress> progress);
    void OnTypingCut(Progress& progress) const;
    void OnPageTurned(Progress& progress) const;
    void StartLinesFrom(std::size_t first, Progress& progress) const;

    std::vector<ADVTrimmedLine> _rawLines;
    std::vector<SubCommandData> _lines;
    std::vector<ADVScriptPlace> _losses;
};

} // namespace Orvel::ADV
