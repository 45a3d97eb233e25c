#include "features/cards/decks/DeckRecommendPopup.h"

#include "assets/sound/SoundExtensions.h"
#include "core/Strings.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(DeckRecommendPopup, QZVPopupContentBase);

Task<DeckRecommendPopup::CardIds> DeckRecommendPopup::ShowAsync(const EventSpecificBonusMaster* eventBonus)
{
    return _answer.WhenClosedAsync(OpenAsync(eventBonus));
}

Task<> DeckRecommendPopup::OpenAsync(const EventSpecificBonusMaster* eventBonus)
{
    SetTitle(CommonTextType::DeckRecommend);
    _orderToggles[std::to_underlying(SortOrder::EventBonus)]->SetInteractable(eventBonus != nullptr);
    ToggleExtensions::ResetToggles(_orderToggles,
                                   std::to_underlying(eventBonus ? SortOrder::EventBonus : SortOrder::Unit));
    ToggleExtensions::ResetToggles(_unitToggles);
    ToggleExtensions::ResetToggles(_attributeToggles);
    for (const auto* group : {&_orderToggles, &_unitToggles, &_attributeToggles, &_parameterToggles}) {
        std::vector<Ref<Toggle>> toggles = *group;
        std::erase_if(toggles, std::logical_not());
        ToggleExtensions::OnSelectChanged(toggles);
    }

    co_await AddCancelButtonAsync();
    co_await AddButtonAsync("OK", [this, eventBonus] {
        DeckRecommendation wishes = Wishes();
        wishes.EventBonus = eventBonus;
        _answer.Give(wishes.CardIds());
    });
    co_await ShowAsync();
}

DeckRecommendation DeckRecommendPopup::Wishes() const
{
    DeckRecommendation wishes;
    wishes.Order = static_cast<SortOrder>(ToggleExtensions::GetOnIndex(_orderToggles));
    wishes.UnitId = ParseInt(_unitToggles[ToggleExtensions::GetOnIndex(_unitToggles)]->GetNode()->Name()).value_or(0);
    wishes.AttributeId = ToggleExtensions::GetOnIndex(_attributeToggles);
    wishes.ParameterType = static_cast<CardParameterType>(ToggleExtensions::GetOnIndex(_parameterToggles));
    return wishes;
}
