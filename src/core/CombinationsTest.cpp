#include "core/Combinations.h"

namespace Engine {
namespace {

TEST(Combinations, KeepTheOrderOfTheInput)
{
    const std::pair<int, const char*> cases[] = {
        {0, "|"}, {2, "AB|AC|AD|BC|BD|CD|"}, {3, "ABC|ABD|ACD|BCD|"}, {4, "ABCD|"}, {5, ""}};
    for (const auto& [length, expected] : cases) {
        std::string all;
        for (const auto& letters : CreateCombination<char>({'A', 'B', 'C', 'D'}, length))
            all += std::string(letters.begin(), letters.end()) + "|";
        EXPECT_EQ(all, expected);
    }
}

} // namespace
} // namespace Engine
