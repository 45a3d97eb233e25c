#pragma once

#include "core/OrderedMap.h"
#include "engine/text/Label.h"
#include "features/shop/ShopCategoryCarouselContext.h"
#include "ui/carousel/Carousel.h"
#include "ui/carousel/CarouselCell.h"
#include "ui/savedata/ICheckableSaveData.h"

struct ShopCategory {
    std::string ItemName;
    // When empty, the tab never has a badge.
    std::function<bool()> ShowNewBadge;
};

class ShopCategoryCarouselCell : public CarouselCell<ShopCategory> {
protected:
    void UpdateContent(const ShopCategory& category) override;

private:
    Wired<Node> _activeObject{this, "_activeObject"};
    Wired<Node> _inactiveObject{this, "_inactiveObject"};
    Wired<Node> _newBadge{this, "_newBadge"};
    Wired<Label[]> _texts{this, "_texts"};
};

// The tabs of a shop. Each has a badge as long as it holds goods that the player has not seen.
class ShopCategoryCarousel : public Carousel<ShopCategory> {
public:
    template <class T> struct Goods {
        int Id = 0; // under this id, the save data remembers whether the player has seen the entry
        std::string Category;
        T Data;
    };

    int Index() { return GetContext().SelectedIndex.Get(); }

    // Creates a tab for each category, in the order in which the categories first occur. The returned stream emits the
    // goods of the selected tab, first on subscribing and then whenever the player selects another tab. Goods that were
    // emitted count as seen. If there are no goods at all, nothing is emitted.
    template <class T>
    Stream<std::vector<T>> SetDataAndOnDataSelected(const std::vector<Goods<T>>& goods,
                                                    std::shared_ptr<ICheckableSaveData> saveData,
                                                    std::shared_ptr<ShopCategoryCarouselContext> context)
    {
        IdsByCategory ids;
        for (const Goods<T>& entry : goods)
            ids[entry.Category].push_back(entry.Id);
        return SetCategories(ids, std::move(saveData), std::move(context)).Select([goods](const std::string& category) {
            std::vector<T> selected;
            for (const Goods<T>& entry : goods) {
                if (entry.Category == category)
                    selected.push_back(entry.Data);
            }
            return selected;
        });
    }

private:
    using IdsByCategory = OrderedMap<std::string, std::vector<int>>;

    Stream<std::string> SetCategories(const IdsByCategory& idsByCategory, std::shared_ptr<ICheckableSaveData> saveData,
                                      std::shared_ptr<ShopCategoryCarouselContext> context);
};
