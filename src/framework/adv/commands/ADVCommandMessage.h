#pragma once

#include "framework/adv/script/ADVCommandPlayer.h"
#include "framework/adv/script/ADVTrimmedLine.h"

namespace Orvel::ADV {

// A run of text lines. The commands behind a line's "＠" start when the typing reaches that line.
class ADVCommandMessage : public ADVCommandBase {
public:
    explicit ADVCommandMessage(std::vector<ADVTrimmedLine> lines) : _rawLines(std::move(lines)) {}

    // Parses the lines' commands, so that their mistakes and resources are known at loading.
    void Initialize() override;

    std::string GetConvertedMessage() const;
    ADVCommandList SubCommands() const;
    // The lines in which something behind a "＠" is no command that may stand there, and is dropped.
    const std::vector<ADVScriptPlace>& Losses() const { return _losses; }

private:
    struct SubCommandData {
        std::string Message;
        ADVCommandPlayer Player;
    };
    // How far one showing has come.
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
