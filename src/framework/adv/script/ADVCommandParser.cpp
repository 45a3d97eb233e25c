#include "framework/adv/script/ADVCommandParser.h"

#include "core/Utf8.h"
#include "framework/adv/ADVUtility.h"
#include "framework/adv/commands/ADVCommandMessage.h"

namespace Orvel::ADV {

ADVCommandParser::ADVCommandParser(Ref<ADVFunctionProvider> functionProvider, std::string resourceLabel,
                                   std::string file, std::vector<ADVTrimmedLine> lines)
    : _functionProvider(functionProvider),
      _resourceLabel(std::move(resourceLabel)),
      _file(std::move(file)),
      _lines(std::move(lines))
{
}

ADVCommandList ADVCommandParser::CreateCommandList(bool isSubCommandFilter)
{
    constexpr int DeepestBlock = 64; // more than any story needs, and few enough for the program's stack
    ADVCommandList commands;
    while (const std::shared_ptr<ADVCommandBase> command = NextCommand()) {
        command->FunctionProvider = _functionProvider;
        command->Initialize();
        if (auto* nest = dynamic_cast<IADVCommandNest*>(command.get())) {
            if (++_depth > DeepestBlock)
                throw ADVScriptError(command->Place, "Too many blocks are nested. Is an ［@End：］ missing?");
            nest->SetNestedCommands(CreateCommandList());
            --_depth;
        }
        if (!isSubCommandFilter || dynamic_cast<IADVSubCommand*>(command.get()))
            commands.push_back(command);
    }
    return commands;
}

const ADVTrimmedLine* ADVCommandParser::ReadNext()
{
    return _readCount < _lines.size() ? &_lines[_readCount++] : nullptr;
}

std::shared_ptr<ADVCommandBase> ADVCommandParser::NextCommand()
{
    if (!_stockedCommands.empty()) {
        const auto command = _stockedCommands.front();
        _stockedCommands.pop_front();
        return command;
    }
    for (const ADVTrimmedLine* line; (line = ReadNext()) && !line->IsEndLine();) {
        if (const auto command = CreateCommand(*line)) {
            command->Place = {_file, line->Number};
            return command;
        }
    }
    return nullptr;
}

std::shared_ptr<ADVCommandBase> ADVCommandParser::CreateCommand(const ADVTrimmedLine& line)
{
    if (std::shared_ptr<ADVCommandBase> command; line.Text.empty() || line.InvokeComment(command))
        return command;
    if (!line.IsCommandLine())
        return CreateMessage(line);
    try {
        return CreateCommandByResolver(line);
    } catch (const std::invalid_argument& error) {
        const ADVScriptError mistake({_file, line.Number}, error.what());
        ADVDebugLog::LogWarning(mistake.what());
        ADVDebugLog::LogError("コマンド：" + line.Text);
        PrintError(error.what());
        throw mistake;
    }
}

std::shared_ptr<ADVCommandBase> ADVCommandParser::CreateCommandByResolver(const ADVTrimmedLine& line) const
{
    if (!line.Text.contains("："))
        throw std::invalid_argument("\"：\" is missing after the name of the command");
    // Leaves out the "［" and the last character. The last one should be "］", but this is not checked.
    const std::string parameterText(Utf8::Substring(line.Text, 1, Utf8::Length(line.Text) - 2));
    const std::string name = ADVUtility::Trim(parameterText.substr(0, parameterText.find("：")));
    const auto found = Detail::CommandRegistry().find(name);
    if (found == Detail::CommandRegistry().end())
        throw std::invalid_argument("There is no command " + name);

    const std::shared_ptr<ADVCommandBase> command = found->second();
    ADVCommandParams parameters(name);
    command->DeclareParameters(parameters);
    parameters.Read(parameterText);
    return command;
}

std::shared_ptr<ADVCommandBase> ADVCommandParser::CreateMessage(const ADVTrimmedLine& firstLine)
{
    std::vector<ADVTrimmedLine> lines{firstLine};
    for (const ADVTrimmedLine* line; (line = ReadNext()) && !line->Text.empty();) {
        if (std::shared_ptr<ADVCommandBase> command; line->InvokeComment(command)) {
            if (command) {
                command->Place = {_file, line->Number};
                _stockedCommands.push_back(command);
            }
            continue;
        }
        if (line->IsCommandLine())
            PrintError("会話直後にコマンドが設置されています");
        lines.push_back(*line);
    }
    return std::make_shared<ADVCommandMessage>(std::move(lines));
}

void ADVCommandParser::PrintError(const std::string& message) const
{
    const ADVTrimmedLine& last = _lines[_readCount - 1];
    ADVDebugLog::LogError(fmt::format("[{}][{}]{}\n{}: {}", _resourceLabel, _readCount + 1, last.Text,
                                      ADVScriptPlace{_file, last.Number}.ToString(), message));
}

} // namespace Orvel::ADV
