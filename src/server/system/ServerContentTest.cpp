#include "server/shop/ProductRange.h"

namespace Server {
namespace {

TEST(ServerContentTest, AnUnknownFieldInAFileIsRefused)
{
    ProductRange range;
    const auto read = [&range](std::string_view text) { ReadServerText(text, CodecOf<ProductRange>(), &range); };
    EXPECT_NO_THROW(read(R"({"Consumables": [{"Id": 1, "EndAt": "2027-01-10 23:59", "Rewards": [{"Id": 2}]}]})"));
    EXPECT_THAT([&] { read(R"({"Consumables": [{"Id": 1, "EndDate": "2027-01-10 23:59"}]})"); },
                testing::ThrowsMessage<std::exception>(testing::HasSubstr("EndDate")));
}

} // namespace
} // namespace Server
