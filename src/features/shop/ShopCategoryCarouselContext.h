#pragma once

#include <optional>
#include <string>

// The category that a shop opens on. The shop writes back what is selected, and so opens there again on the way back.
struct ShopCategoryCarouselContext {
    std::optional<std::string> Category;
};
