#pragma once

#include <optional>
#include <string>

// The category with which a shop opens. The shop also stores the selected category here, so that it opens there again
// when the player comes back.
struct ShopCategoryCarouselContext {
    std::optional<std::string> Category;
};
