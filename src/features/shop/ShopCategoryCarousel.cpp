#include "features/shop/ShopCategoryCarousel.h"

REGISTER_COMPONENT(ShopCategoryCarouselCell, LoopCellBase);
REGISTER_COMPONENT(ShopCategoryCarousel, LoopListBase);

void ShopCategoryCarouselCell::UpdateContent(const ShopCategory& category)
{
    _activeObject->SetActive(IsSelected());
    _inactiveObject->SetActive(!IsSelected());
    for (const Ref<Label>& text : _texts)
        text->SetText(category.ItemName);
    _newBadge->SetActive(category.ShowNewBadge && category.ShowNewBadge());
}

Stream<std::string> ShopCategoryCarousel::SetCategories(const IdsByCategory& idsByCategory,
                                                        std::shared_ptr<ICheckableSaveData> saveData,
                                                        std::shared_ptr<ShopCategoryCarouselContext> context)
{
    std::vector<ShopCategory> categories;
    int firstIndex = 0;
    for (const auto& [name, ids] : idsByCategory) {
        if (name == context->Category)
            firstIndex = static_cast<int>(categories.size());
        categories.push_back({name, [saveData, ids] {
                                  return !std::ranges::all_of(ids, [&](int id) { return saveData->IsChecked(id); });
                              }});
    }
    SetData(std::move(categories));
    if (idsByCategory.empty())
        return {};

    // Jumps to the tab in 0 seconds. Otherwise the tabs on the way there would be selected too, and count as seen.
    Select(firstIndex, true, 0);
    return OnSelectedChanged().Select(
        [self = Ref<ShopCategoryCarousel>(this), idsByCategory, saveData, context](int index) {
            const std::string name = self->Items().at(index).ItemName;
            context->Category = name;
            saveData->MarkAsChecked(idsByCategory.at(name));
            self->Refresh();
            return name;
        });
}
