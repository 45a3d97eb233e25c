#include "engine/text/CollationKey.h"

namespace Engine {
namespace {

TEST(CollationKey, ChineseTextsAreSortedByStrokeCount)
{
    // The numbers of strokes of the first characters: 一 1, 午 4, 早 6, 何 7, 花 8 (Taiwan writes 艹 with four), 紅 9,
    // 零 13, 藍 18, 霧 19. The two texts that begin with 紅線 are sorted by their third characters: 以 5, 禁 13.
    const std::string inOrder[] = {
        "",         "7號月台",  "一拍不差", "午後三拍", "早班船", "何晚", "花期不眠", "紅線以上",      "紅線禁停",
        "零時電台", "藍岸泳隊", "霧色迴路", "ㄅㄨ",     "ㄆㄠ",   "ㄩㄝ", "encore",   "Midnight Tram", "ＭＴＶ",
    };
    for (std::size_t next = 1; next < std::size(inOrder); ++next)
        EXPECT_LT(CollationKey(inOrder[next - 1]), CollationKey(inOrder[next])) << inOrder[next];
}

} // namespace
} // namespace Engine
