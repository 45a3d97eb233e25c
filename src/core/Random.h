#pragma once

#include <cstdint>
#include <iterator>
#include <utility>

namespace Engine {

// Numbers for play and for show, the same from one seed on every machine; secrets come from SecureRandom.
// A copy is the saved state: it goes on with the same numbers.
class Random {
public:
    explicit Random(std::uint64_t seed = 0) : _state(seed) {}

    // The main thread's generator, seeded from the clock. Tests begin with a fixed one.
    static Random& Shared();

    // Both ends are included.
    float Float();
    float Float(float from, float to);
    // The end is not included; an empty range gives its start.
    int Int(int from, int end);
    std::int64_t Long(std::int64_t from, std::int64_t end);

    template <class List> void Shuffle(List& list)
    {
        for (int count = static_cast<int>(std::size(list)); count > 1; --count) {
            using std::swap;
            swap(list[count - 1], list[Int(0, count)]);
        }
    }

    bool operator==(const Random&) const = default;

private:
    std::uint64_t Next();

    std::uint64_t _state;
};

} // namespace Engine
