#pragma once

#include <cstdint>
#include <iterator>
#include <utility>

namespace Engine {

// Random numbers for the game and its effects. The same seed gives the same numbers on every machine. For secrets, use
// SecureRandom() instead. To save the generator's state, copy it: the copy continues with the same numbers.
class Random {
public:
    explicit Random(std::uint64_t seed = 0) : _state(seed) {}

    // The generator for the main thread. Its seed comes from the clock, and is fixed in tests.
    static Random& Shared();

    // Return a random number from 0 to 1, or from `from` to `to`. Both ends are possible results.
    float Float();
    float Float(float from, float to);
    // Returns a number that is at least `from` and less than `end`. When there is no such number, returns `from`.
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
