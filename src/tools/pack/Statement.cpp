#include "tools/pack/Statement.h"

#include "core/Files.h"
#include "core/Strings.h"
#include "core/Utf8.h"

namespace Packer {
namespace {

constexpr std::string_view Blanks = " \t\r\n,";
constexpr std::string_view WordEnds = " \t\r\n,=[]\"";

class WordReader {
public:
    WordReader(std::string_view text, SourceLine start) : _text(text), _line(std::move(start)) {}

    Statement ReadAll()
    {
        if (!Utf8::IsValid(_text))
            Fail("this text is not encoded in UTF-8");
        Statement words;
        while (SkipBlanks()) {
            Word word = ReadValue();
            if (word.Written == Word::Form::Bare && Take('=')) {
                const std::string name = word.Text;
                word = ReadValue();
                word.Name = name;
            }
            words.push_back(std::move(word));
        }
        return words;
    }

private:
    [[noreturn]] void Fail(const std::string& message) const { throw Problem(_line, message); }

    bool Take(char character)
    {
        const bool found = _text.starts_with(character);
        _text.remove_prefix(found);
        return found;
    }

    std::string_view TakeUntil(std::string_view ends)
    {
        const std::string_view taken = _text.substr(0, _text.find_first_of(ends));
        _text.remove_prefix(taken.size());
        return taken;
    }

    // Skips blanks and comments. Returns false at the end of the text.
    bool SkipBlanks()
    {
        while (!_text.empty()) {
            // Lines that begin with "#" are comments, and have already been removed. Elsewhere, "#" only begins a
            // comment if a blank follows. Otherwise it is part of a value, such as the colour #FF4FA8.
            if (_text[0] == '#' && (_text.size() == 1 || Blanks.contains(_text[1]))) {
                TakeUntil("\n");
            } else if (Blanks.contains(_text[0])) {
                _line.Number += _text[0] == '\n';
                _text.remove_prefix(1);
            } else {
                return true;
            }
        }
        return false;
    }

    Word ReadValue()
    {
        Word word{_line};
        if (Take('"')) {
            word.Written = Word::Form::Quoted;
            word.Text = ReadQuoted();
        } else if (Take('[')) {
            word.Written = Word::Form::List;
            while (SkipBlanks() && !_text.starts_with(']'))
                word.Items.push_back(ReadValue());
            if (!Take(']'))
                throw Problem(word.Where, "this list has no closing ]");
        } else {
            word.Text = TakeUntil(WordEnds);
            if (word.Text.empty() && (_text.starts_with('=') || _text.starts_with(']')))
                Fail(fmt::format("unexpected \"{}\"", _text[0]));
            if (word.Text.empty())
                Fail("a value is missing after \"=\"");
        }
        return word;
    }

    std::string ReadQuoted()
    {
        std::string text(TakeUntil("\"\\\n"));
        while (Take('\\')) {
            if (Take('n'))
                text += '\n';
            else if (Take('"'))
                text += '"';
            else if (Take('\\'))
                text += '\\';
            else
                Fail(R"(only \n, \" and \\ may follow a backslash)");
            text += TakeUntil("\"\\\n");
        }
        if (!Take('"'))
            Fail("this text has no closing quote on its line; write a line break as \\n");
        return text;
    }

    std::string_view _text;
    SourceLine _line;
};

} // namespace

std::vector<Statement> ReadStatements(const std::filesystem::path& file, Problems& problems)
{
    // Blank lines and comments stay in the text of the statement before them, as empty lines. So the line numbers are
    // still right if the statement continues after them.
    std::vector<std::pair<int, std::string>> texts{{1, ""}};
    int number = 0;
    for (const std::string& line : Split(ReadTextFile(file).value(), '\n')) {
        ++number;
        if (!line.empty() && !std::string_view(" \t\r#]").contains(line[0]))
            texts.push_back({number, ""});
        texts.back().second += (line.starts_with('#') ? "" : line) + "\n";
    }

    std::vector<Statement> statements;
    for (const auto& [start, text] : texts) {
        problems.Collect([&] {
            if (Statement words = WordReader(text, {file, start}).ReadAll(); !words.empty())
                statements.push_back(std::move(words));
        });
    }
    return statements;
}

} // namespace Packer
