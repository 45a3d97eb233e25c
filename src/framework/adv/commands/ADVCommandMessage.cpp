#include "framework/adv/commands/ADVCommandMessage.h"

#include "core/Utf8.h"
#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVUtility.h"
#include "framework/adv/message/ADVBacklogManager.h"
#include "framework/adv/message/ADVMessageManager.h"
#include "framework/adv/script/ADVCommandParser.h"

namespace Orvel::ADV {

void ADVCommandMessage::Initialize()
{
    for (const ADVTrimmedLine& line : std::exchange(_rawLines, {})) {
        const std::vector<std::string> pieces = ADVUtility::SplitOn(line.Text, "＠");
        std::vector<ADVTrimmedLine> commandLines;
        for (const std::string& piece : std::span(pieces).subspan(1))
            commandLines.emplace_back(piece, line.Number);
        ADVCommandParser parser(FunctionProvider, "", Place.File, std::move(commandLines));
        ADVCommandList commands = parser.CreateCommandList(true);
        if (commands.size() + 1 < pieces.size())
            _losses.push_back({Place.File, line.Number});
        _lines.push_back({pieces[0], ADVCommandPlayer(std::move(commands))});
    }
}

std::string ADVCommandMessage::GetConvertedMessage() const
{
    std::string text;
    for (const SubCommandData& line : _lines)
        text += (&line == &_lines.front() ? "" : "\n") + line.Message;
    return ConvertMessage(text);
}

ADVCommandList ADVCommandMessage::SubCommands() const
{
    ADVCommandList all;
    for (const SubCommandData& line : _lines)
        std::ranges::copy(line.Player.CommandList(), std::back_inserter(all));
    return all;
}

Task<> ADVCommandMessage::DoCommandAsync()
{
    ADVDebugLog::Log("メッセージ　コマンドを実行");
    const Ref<ADVMessageManager> messages = Require<ADVMessageManager>();
    const std::string text = GetConvertedMessage();
    const auto voice = std::exchange(messages->LastVoiceAction, nullptr);
    if (const auto backlog = Get<ADVBacklogManager>())
        backlog->RegisterMessage({text, messages->LastSpeakerCharacterId, voice, messages->LastSpeakerName});

    const auto progress = std::make_shared<Progress>();
    DoSubCommandAsync(progress).Forget();
    co_await messages->ShowMessageAsync(
        text, [this, progress] { OnTypingCut(*progress); }, [this, progress] { OnPageTurned(*progress); });
}

Task<> ADVCommandMessage::DoSubCommandAsync(std::shared_ptr<Progress> progress)
{
    while (!progress->isCutShort && progress->startedLines < _lines.size()) {
        const SubCommandData& line = _lines[progress->startedLines++];
        const float typing = ADVPlayParams::Instance().TextSpeed() * Utf8::Length(line.Message);
        co_await WhenAll(line.Player.DoParallelAsync(), Delay(typing, PlayToken()));
    }
}

// Called when the player has tapped to see the whole message at once. The commands of the current line jump to their
// end state if they support it, and the commands of the last line start now. The commands of the lines between these
// two never run. A message with a single line is not affected.
void ADVCommandMessage::OnTypingCut(Progress& progress) const
{
    if (_lines.size() == 1)
        return;
    progress.isCutShort = true;
    _lines[progress.startedLines - 1].Player.DoCancelCommand();
    StartLinesFrom(std::max(progress.startedLines, _lines.size() - 1), progress);
}

void ADVCommandMessage::OnPageTurned(Progress& progress) const
{
    // The page can be turned before the commands of the last lines have started, for example while the player skips.
    // These commands start now. Otherwise they would start seconds later, and undo what the next commands of the script
    // have done.
    StartLinesFrom(progress.startedLines, progress);
    _lines.back().Player.DoCancelCommand();
}

void ADVCommandMessage::StartLinesFrom(std::size_t first, Progress& progress) const
{
    progress.startedLines = _lines.size();
    for (const SubCommandData& line : std::span(_lines).subspan(first))
        line.Player.DoParallelAsync().Forget();
}

} // namespace Orvel::ADV
