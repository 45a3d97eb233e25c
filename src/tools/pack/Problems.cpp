#include "tools/pack/Problems.h"

namespace Packer {

Problem::Problem(const SourceLine& where, const std::string& message)
    : std::runtime_error(fmt::format("{}:{}: {}", where.File, where.Number, message))
{
}

void Problems::Add(const SourceLine& where, const std::string& message)
{
    _messages.push_back(Problem(where, message).what());
}

void Problems::Collect(FunctionRef<void()> step)
{
    try {
        step();
    } catch (const Problem& problem) {
        _messages.push_back(problem.what());
    }
}

} // namespace Packer
