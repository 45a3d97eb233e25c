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

// An error in a source file. Its message begins with "file:line: ", so that editors can jump to the line.
class Problem : public std::runtime_error {
public:
    Problem(const SourceLine& where, const std::string& message);

    SourceLine Where;
    std::string Message; // without the file and the line
};

// Collects the errors in the content, so that a run does not stop at the first one.
class Problems {
public:
    void Add(const SourceLine& where, const std::string& message);
    // Runs a step. When it throws a Problem, the problem is added; other exceptions pass through.
    void Collect(FunctionRef<void()> step);

    const std::vector<std::string>& Messages() const { return _messages; }

private:
    void Note(const Problem& problem);

    std::vector<std::string> _messages;
};

} // namespace Packer
