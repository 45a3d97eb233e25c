#include "core/OrderedMap.h"

#include "core/OrderedSet.h"
#include "core/Random.h"

namespace Engine {
namespace {

TEST(OrderedMap, BehavesLikeAListOfPairsUnderRandomChanges)
{
    OrderedMap<int, int> map;
    OrderedSet<int> set;
    std::vector<std::pair<int, int>> list;
    Random random;
    for (int step = 0; step < 2000; ++step) {
        const int key = random.Int(0, 20);
        const auto entry = std::ranges::find(list, key, &std::pair<int, int>::first);
        const bool isThere = entry != list.end();
        ASSERT_EQ(map.contains(key), isThere);

        if (random.Int(0, 3) == 0) {
            ASSERT_EQ(map.erase(key), isThere);
            ASSERT_EQ(set.erase(key), isThere);
            list.erase(entry, entry + isThere);
        } else {
            map[key] = step;
            ASSERT_EQ(set.insert(key), !isThere);
            (isThere ? *entry : list.emplace_back()) = {key, step};
        }
        ASSERT_TRUE(std::ranges::equal(map, list));
        ASSERT_TRUE(std::ranges::equal(set, map.Keys()));
    }
}

} // namespace
} // namespace Engine
