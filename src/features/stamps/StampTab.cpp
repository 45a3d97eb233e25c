#include "features/stamps/StampTab.h"

#include "core/Numbers.h"
#include "master/profile/ProfileMasters.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(StampTab);

namespace {

constexpr std::array EmptyMessageTexts{CommonTextType::Stamps, CommonTextType::Stamps, CommonTextType::Stamps,
                                       CommonTextType::FavoriteStamps, CommonTextType::History};

} // namespace

Stream<StampTabCategory> StampTab::OnSelectChanged(StampTabCategory defaultCategory)
{
    using enum StampTabCategory;
    _toggles = _tab->Create<StampTabCategory>();
    const bool hasCollabo =
        !StampMaster::Where([](auto* stamp) { return stamp->Category == StampCategory::Collabo; }).empty();
    if (!hasCollabo)
        Hide(Collabo);

    const bool hasTab = At(_toggles, std::to_underlying(defaultCategory)) && (hasCollabo || defaultCategory != Collabo);
    ToggleExtensions::ResetToggles(_toggles, std::to_underlying(hasTab ? defaultCategory : Common));

    const Stream<int> indexes = ToggleExtensions::OnSelectChanged(_toggles);
    indexes.Subscribe(this, [this](int index) {
        _emptyMessage->SetText(Format(CommonTextType::HasNoItems, GetText(EmptyMessageTexts.at(index))));
    });
    return indexes.Select([](int index) { return static_cast<StampTabCategory>(index); });
}

void StampTab::Hide(StampTabCategory category)
{
    _toggles.at(std::to_underlying(category))->GetNode()->FindAbove<TabItem>()->SetActive(false);
}
