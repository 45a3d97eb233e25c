#pragma once

#include <stdexcept>
#include <string>
#include <vector>

#include "core/FunctionRef.h"

namespace Packer {

struct SourceLine {
    std::string File;
    int Number = 1;
};

// Something wrong in a source. Its message begins "file:line: ", as editors like it.
class Problem : public std::runtime_error {
public:
    Problem(const SourceLine& where, const std::string& message);
};

// All that is wrong with the content, so that its author sees it in one run.
class Problems {
public:
    void Add(const SourceLine& where, const std::string& message);
    // Runs a step; a Problem that it throws is added.
    void Collect(FunctionRef<void()> step);

    const std::vector<std::string>& Messages() const { return _messages; }

private:
    void Note(const Problem& problem);

    std::vector<std::string> _messages;
};

} // namespace Packer
