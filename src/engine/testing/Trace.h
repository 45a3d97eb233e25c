#pragma once

#include <string>
#include <utility>

// For tests of the order in which things happen. The tested code calls Say() at each step, and the test compares the
// words that Heard() returns.
namespace Engine::Trace {

inline std::string words;

inline void Say(const std::string& word)
{
    words += (words.empty() ? "" : " ") + word;
}

inline void Say(const std::string& word, long long number)
{
    Say(word + std::to_string(number));
}

// Returns the words that were said since the last call, separated by blanks.
inline std::string Heard()
{
    return std::exchange(words, {});
}

class SayAtEnd {
public:
    explicit SayAtEnd(std::string name) : _name(std::move(name)) {}
    SayAtEnd(const SayAtEnd&) = delete;
    ~SayAtEnd() { Say("~" + _name); }

private:
    std::string _name;
};

} // namespace Engine::Trace
