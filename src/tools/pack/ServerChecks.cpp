#include "tools/pack/ServerChecks.h"

#include "core/Files.h"
#include "core/Format.h"
#include "core/Json.h"
#include "core/JsonValue.h"
#include "core/Strings.h"
#include "tools/pack/RewardTargets.h"
#include "tools/pack/WordValue.h"

#include <regex>

namespace Packer {
namespace {

using Words = std::span<const Word>;

// One of the server's JSON files. Its text is kept, so that messages can tell the line number of a value.
class ServerFile {
public:
    ServerFile(const std::filesystem::path& file, const SourceLine& askedFrom) : _file(file)
    {
        const auto text = ReadTextFile(file, IfMissing::Silent);
        if (!text)
            throw Problem(askedFrom, fmt::format("there is no file {}", file.string()));
        _text = *text;
        try {
            _content = JsonValue::Parse(_text);
        } catch (const JsonSyntaxError& error) {
            throw Problem({file, error.Line}, error.what());
        } catch (const std::exception& error) {
            throw Problem({file}, error.what());
        }
    }

    const JsonValue& Content() const { return _content; }
    SourceLine Beginning() const { return {_file}; }

    // Returns the line on which the JSON member named `member` has this value. The value may also be an element of a
    // list, or a word in a text. Further calls with the same arguments return the next such lines. If there is no
    // further line, returns the first line of the file.
    SourceLine LineOf(const std::string& member, const std::string& value)
    {
        std::string::const_iterator& from = _searched.try_emplace({member, value}, _text.cbegin()).first->second;
        static const std::regex special(R"([^\w\s])");
        const std::string literally = std::regex_replace(value, special, R"(\$&)");
        const std::regex given(fmt::format(R"("{}"\s*:\s*(\[[^\]]*\b|"[^"]*\b)?{}\b)", member, literally));
        std::smatch match;
        if (!std::regex_search(from, _text.cend(), match, given))
            return {_file};
        from = match[0].second;
        return {_file, 1 + static_cast<int>(std::count(_text.cbegin(), from, '\n'))};
    }

private:
    std::filesystem::path _file;
    std::string _text;
    JsonValue _content;
    // The places in `_text` where the next calls of LineOf() continue their search, because the same value can be on
    // several lines. The key consists of the name of the JSON member and its value.
    std::map<std::pair<std::string, std::string>, std::string::const_iterator> _searched;
};

// Calls `visit` for each value at a path such as "Banners.EventId". When Banners is a list, takes the EventId of each
// element. When EventId is a list, visits each of its elements.
void ForEachAt(const JsonValue& value, std::string_view path, FunctionRef<void(const JsonValue&)> visit)
{
    if (value.Is() == JsonValue::Kind::Array) {
        for (const JsonValue& element : value.Elements())
            ForEachAt(element, path, visit);
    } else if (path.empty()) {
        visit(value);
    } else {
        const std::size_t dot = path.find('.');
        if (const JsonValue* member = value.Find(path.substr(0, dot)))
            ForEachAt(*member, dot == path.npos ? "" : path.substr(dot + 1), visit);
    }
}

// Whether the object meets all conditions. A condition is either "Member=value", or the name of a member that the
// object must have.
bool Meets(const JsonValue& object, Words conditions)
{
    return std::ranges::all_of(conditions, [&](const Word& condition) {
        const JsonValue* member = object.Find(condition.Name.empty() ? condition.Text : condition.Name);
        return member
               && (condition.Name.empty()
                   || (member->Is() == JsonValue::Kind::Text && member->AsText() == condition.Text));
    });
}

// The check that one line of checks.txt asks for.
class ServerCheck {
public:
    ServerCheck(const Statement& words, const std::filesystem::path& folder, const SourceTables& tables,
                const Sources& sources, Problems& problems)
        : _words(words),
          _file(folder / words.at(1).Text, words[1].Where),
          _tables(tables),
          _sources(sources),
          _problems(problems)
    {
    }

    void Run()
    {
        try {
            RunCheck();
        } catch (const SerializationError& error) {
            throw Problem(_file.Beginning(), fmt::format("{}: {}", Path(), error.what()));
        }
    }

private:
    void RunCheck()
    {
        const Word& check = _words.front();
        if (check.Is("rewards") && _words.size() == 3)
            CheckRewards();
        else if (check.Is("links") && _words.size() == 5)
            CheckLinks(_words[3].Text, TableNamed(_words[4]));
        else if (check.Is("given") && _words.size() == 4)
            CheckGiven(_words[3]);
        else if (check.Is("refers") && _words.size() >= 4)
            CheckReferences(TableNamed(_words[3]), _words.subspan(4));
        else if ((check.Is("file") || check.Is("media")) && _words.size() >= 4)
            CheckFiles(_words[3].Text, _words.subspan(4), check.Is("file") || _sources.HasMedia);
        else
            throw Problem(check.Where,
                          "there is no such check, or it has the wrong number of words; see content/server/README.md");
    }

    const std::string& Path() const { return _words[2].Text; }

    const SourceTable& TableNamed(const Word& name) const
    {
        if (!_tables.contains(name.Text))
            throw Problem(name.Where, fmt::format("there is no table {}", name.Text));
        return _tables.at(name.Text);
    }

    void CheckKey(int key, const std::string& member, const SourceTable& target)
    {
        if (key != 0 && !target.Has({key}))
            _problems.Add(
                _file.LineOf(member, std::to_string(key)),
                fmt::format("{} names {} {}, which does not exist", member, target.Description().Name(), key));
    }

    // Visits each value at this check's path, but only if the innermost object around the value meets the conditions.
    void ForEachValue(Words conditions, FunctionRef<void(const std::string& member, const JsonValue&)> visit)
    {
        const std::size_t dot = Path().rfind('.');
        const std::string holders = dot == std::string::npos ? "" : Path().substr(0, dot);
        const std::string member = Path().substr(dot + 1);
        ForEachAt(_file.Content(), holders, [&](const JsonValue& holder) {
            if (Meets(holder, conditions))
                ForEachAt(holder, member, [&](const JsonValue& value) { visit(member, value); });
        });
    }

    void CheckReferences(const SourceTable& target, Words conditions)
    {
        ForEachValue(conditions, [&](const std::string& member, const JsonValue& key) {
            CheckKey(static_cast<int>(key.AsInteger()), member, target);
        });
    }

    void CheckFiles(const std::string& pattern, Words conditions, bool mustExist)
    {
        ForEachValue(conditions, [&](const std::string& member, const JsonValue& value) {
            const bool isText = value.Is() == JsonValue::Kind::Text;
            const std::string path = isText ? Format(pattern, value.AsText()) : Format(pattern, value.AsInteger());
            if (mustExist && !path.empty() && !_sources.Files.contains(path))
                _problems.Add(_file.LineOf(member, isText ? value.AsText() : std::to_string(value.AsInteger())),
                              fmt::format("the file {} is missing", path));
        });
    }

    void CheckLinks(const std::string& screen, const SourceTable& target)
    {
        const std::string beginning = screen + ",";
        ForEachAt(_file.Content(), Path(), [&](const JsonValue& link) {
            if (link.AsText().starts_with(beginning))
                CheckKey(ParseInt(link.AsText().substr(beginning.size())).value_or(0),
                         Path().substr(Path().rfind('.') + 1), target);
        });
    }

    void CheckGiven(const Word& least)
    {
        int needed = 0;
        ReadWord(least, CodecOf<int>(), &needed);
        int count = 0;
        ForEachAt(_file.Content(), Path(), [&](const JsonValue&) { ++count; });
        const std::string member = Path().substr(Path().rfind('.') + 1);
        if (count < needed)
            _problems.Add(_file.LineOf(member, ""),
                          fmt::format("{} has {} value(s), but needs at least {}", member, count, needed));
    }

    void CheckRewards()
    {
        ForEachAt(_file.Content(), Path(), [&](const JsonValue& value) {
            Shared::Objects::Reward reward;
            ReadJson(value, CodecOf<Shared::Objects::Reward>(), &reward);
            if (const std::string fault = FaultOf(reward, _tables); !fault.empty())
                _problems.Add(_file.LineOf("Id", std::to_string(reward.Id)), fmt::format("the reward {}", fault));
        });
    }

    Words _words;
    ServerFile _file;
    const SourceTables& _tables;
    const Sources& _sources;
    Problems& _problems;
};

} // namespace

void CheckServerFiles(const std::filesystem::path& checks, const SourceTables& tables, const Sources& sources,
                      Problems& problems)
{
    for (const Statement& words : ReadStatements(checks, problems)) {
        problems.Collect([&] {
            if (words.size() < 3)
                throw Problem(words.front().Where, "a check must name a file, and then a path in it");
            ServerCheck(words, checks.parent_path(), tables, sources, problems).Run();
        });
    }
}

} // namespace Packer
