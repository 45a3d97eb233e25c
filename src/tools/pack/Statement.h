#pragma once

#include <filesystem>
#include <string>
#include <vector>

#include "tools/pack/Problems.h"

namespace Packer {

// One value in a source file: a single word, a quoted text or a list in brackets. "Name=" may come before it.
struct Word {
    enum class Form { Bare, Quoted, List };

    bool Is(std::string_view keyword) const { return Name.empty() && Written == Form::Bare && Text == keyword; }

    SourceLine Where;
    std::string Name;
    Form Written = Form::Bare;
    std::string Text;
    std::vector<Word> Items;
};

// The words of one line and of the indented lines that continue it. Never empty.
using Statement = std::vector<Word>;

// Returns the statements of a file. Those that cannot be read are left out and reported.
std::vector<Statement> ReadStatements(const std::filesystem::path& file, Problems& problems);

} // namespace Packer
