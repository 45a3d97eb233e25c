#include "tools/pack/Problems.h"

namespace Packer {

Problem::Problem(const SourceLine& where, const std::string& message)
    : std::runtime_error(fmt::format("{}:{}: {}", where.File, where.Number, message)), Where(where), Message(message)
{
}

void Problems::Add(const SourceLine& where, const std::string& message)
{
    Note(Problem(where, message));
}

void Problems::Collect(FunctionRef<void()> step)
{
    try {
        step();
    } catch (const Problem& problem) {
        Note(problem);
    }
}

// Adds each message only once, because several checks may find the same error.
void Problems::Note(const Problem& problem)
{
    if (std::ranges::find(_messages, problem.what()) == _messages.end())
        _messages.push_back(problem.what());
}

} // namespace Packer
