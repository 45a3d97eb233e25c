#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVScenePlayer.h"
#include "framework/adv/message/ADVBacklogManager.h"
#include "framework/adv/message/ADVSelectManager.h"
#include "framework/adv/parameters/ADVScenarioParameterManager.h"
#include "framework/adv/script/ADVCommandPlayer.h"

namespace Orvel::ADV {

// The commands that contain a block of other commands, and @SetParam, which sets the variables that conditions test.
namespace {

using Variables = ADVScenarioParameterManager;

// Splits a block into parts, for example the block of an @If into its branches. Each command of the class Head begins a
// new part. The first part contains the commands before the first Head, so its own Head is null.
//
// A command whose class is only derived from Head does not begin a part. Otherwise an @If inside a branch would end
// this branch, because ADVCommandIf is derived from ADVCommandElse.
template <class Head> auto CutAt(const ADVCommandList& block)
{
    std::vector<std::pair<std::shared_ptr<Head>, ADVCommandList>> parts(1);
    for (const auto& command : block) {
        if (const ADVCommandBase& object = *command; typeid(object) == typeid(Head))
            parts.emplace_back(std::static_pointer_cast<Head>(command), ADVCommandList());
        else
            parts.back().second.push_back(command);
    }
    return parts;
}

template <class Formula> std::optional<Formula> ParseOrReport(const std::string& text)
{
    std::optional<Formula> formula = Formula::Parse(text);
    if (!formula && !text.empty())
        ADVDebugLog::LogError("処理できない条件式です:" + text);
    return formula;
}

class ADVCommandSequence : public ADVCommandBase, public IADVCommandNest {
    Task<> DoCommandAsync() override { return ADVCommandPlayer(NestedCommandList()).DoCommandAsync(); }
};
REGISTER_ADV_COMMAND(ADVCommandSequence, "@Sequence");

class ADVCommandParallel : public ADVCommandBase, public IADVCommandNest {
    Task<> DoCommandAsync() override { return ADVCommandPlayer(NestedCommandList()).DoParallelAsync(); }
};
REGISTER_ADV_COMMAND(ADVCommandParallel, "@Parallel");

class ADVCommandSetParam : public ADVCommandBase, public IADVCommandRefParams {
    void DeclareParameters(ADVCommandParams& params) override { params.Required(Positional, &_formulaText); }
    void Initialize() override { _formula = ParseOrReport<Variables::AssignFormula>(_formulaText); }
    std::vector<std::string> ParamNames() const override
    {
        return _formula ? _formula->ParamNames() : std::vector<std::string>();
    }

    Task<> DoCommandAsync() override
    {
        if (const auto variables = Get<Variables>(); variables && _formula) {
            variables->Evaluate(*_formula);
            ADVDebugLog::Log("@SetParam:" + _formulaText
                             + ":Value=" + variables->GetParameter(_formula->ParamName).value_or(""));
        }
        return {};
    }

    std::string _formulaText;
    std::optional<Variables::AssignFormula> _formula;
};
REGISTER_ADV_COMMAND(ADVCommandSetParam, "@SetParam");

// One branch of a condition. When its formula does not hold, the next branch is tried.
class ADVCommandElse : public ADVCommandBase, public IADVCommandRefParams {
public:
    void SetInnerCommands(ADVCommandList commands, std::shared_ptr<ADVCommandElse> next)
    {
        _commandPlayerForTrue = ADVCommandPlayer(std::move(commands));
        _elseCommand = std::move(next);
    }

private:
    void DeclareParameters(ADVCommandParams& params) override
    {
        params.Optional(Positional, &_formulaText);
        params.Optional("条件", &_condText);
    }
    void Initialize() override { _formula = ParseOrReport<Variables::CondFormula>(_formulaText); }
    std::vector<std::string> ParamNames() const override
    {
        return _formula ? _formula->ParamNames() : std::vector<std::string>();
    }

    Task<> DoCommandAsync() override
    {
        if (ADVPlayParams::Instance().IsSelectCondMode && !_condText.empty()) {
            if (Get<ADVSelectManager>())
                return DoCommandSelectModeAsync();
            ADVDebugLog::LogError(Place.ToString() + ": Choices cannot be shown here");
        }
        ADVDebugLog::Log("@Else コマンドを実行");
        ADVDebugLog::Log("If Raw Parameter:" + _formulaText);
        const auto variables = Get<Variables>();
        if (!variables)
            return {};
        if (_formulaText.empty() || variables->Evaluate(_formula))
            return _commandPlayerForTrue.DoCommandAsync();
        return _elseCommand ? _elseCommand->RunAsync() : Task<>();
    }

    Task<> DoCommandSelectModeAsync()
    {
        Require<ADVScenePlayer>()->CancelSkip();
        OrderedMap<std::string, ADVCommandPlayer> branches;
        std::vector<std::string> texts;
        for (const ADVCommandElse* branch = this; branch; branch = branch->_elseCommand.get()) {
            const std::string& label = branch->_condText.empty() ? branch->_formulaText : branch->_condText;
            if (!branches.try_emplace(label, branch->_commandPlayerForTrue).second)
                throw ADVScriptError(branch->Place, "Two branches have the label " + label);
            texts.push_back(ConvertMessage(label));
        }
        const int picked = co_await Get<ADVSelectManager>()->ChooseAsync(texts, PlayToken());
        co_await branches.Values().at(picked).DoCommandAsync();
    }

    std::string _formulaText;
    std::string _condText; // the label of the button with which the player can choose this branch
    std::optional<Variables::CondFormula> _formula;
    ADVCommandPlayer _commandPlayerForTrue;
    std::shared_ptr<ADVCommandElse> _elseCommand;
};
REGISTER_ADV_COMMAND(ADVCommandElse, "@Else");

class ADVCommandIf : public ADVCommandElse, public IADVCommandNest {
    void SetNestedCommands(ADVCommandList commands) override
    {
        const auto parts = CutAt<ADVCommandElse>(commands);
        for (std::size_t index = 0; index < parts.size(); ++index) {
            ADVCommandElse& branch = index == 0 ? *this : *parts[index].first;
            branch.SetInnerCommands(parts[index].second, index + 1 < parts.size() ? parts[index + 1].first : nullptr);
        }
        IADVCommandNest::SetNestedCommands(std::move(commands));
    }
};
REGISTER_ADV_COMMAND(ADVCommandIf, "@If");

class ADVCommandSelection : public ADVCommandBase {
public:
    void SetCommandPlayer(ADVCommandList commands) { _commandPlayer = ADVCommandPlayer(std::move(commands)); }

    std::string MessageText;

private:
    void DeclareParameters(ADVCommandParams& params) override { params.Required(Positional, &MessageText); }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("@Selection コマンドを実行");
        if (const auto backlog = Get<ADVBacklogManager>())
            backlog->RegisterMessage({MessageText});
        return _commandPlayer.DoCommandAsync();
    }

    ADVCommandPlayer _commandPlayer;
};
REGISTER_ADV_COMMAND(ADVCommandSelection, "@Selection");

class ADVCommandSetSelect : public ADVCommandBase, public IADVCommandNest {
    void SetNestedCommands(ADVCommandList commands) override
    {
        for (const auto& [selection, block] : CutAt<ADVCommandSelection>(commands)) {
            if (!selection)
                continue;
            selection->SetCommandPlayer(block);
            _commandSelections.insert_or_assign(selection->MessageText, selection);
        }
        IADVCommandNest::SetNestedCommands(std::move(commands));
    }

    Task<> DoCommandAsync() override
    {
        Require<ADVScenePlayer>()->CancelSkip();
        ADVDebugLog::Log("@SetSelect");
        if (!Get<ADVSelectManager>() || _commandSelections.empty()) {
            ADVDebugLog::LogError(Place.ToString() + ": This choice has no ［@Selection：］");
            co_return;
        }
        std::vector<std::string> texts;
        for (const auto& [text, selection] : _commandSelections)
            texts.push_back(ConvertMessage(text));
        const int picked = co_await Get<ADVSelectManager>()->ChooseAsync(texts, PlayToken());
        co_await _commandSelections.Values().at(picked)->RunAsync();
    }

    OrderedMap<std::string, std::shared_ptr<ADVCommandSelection>> _commandSelections;
};
REGISTER_ADV_COMMAND(ADVCommandSetSelect, "@SetSelect");

} // namespace

} // namespace Orvel::ADV
