#include "ui/sorting/SortFilterRadioButton.h"

#include "core/Numbers.h"
#include "engine/text/Label.h"
#include "shared/objects/Card.h"

REGISTER_COMPONENT(SortFilterRadioButton);

void SortFilterRadioButton::SetText(std::string_view text)
{
    _text->SetText(text);
}

void SortFilterRadioButton::ShowParameterIcon(std::string_view parameterName)
{
    const std::optional<CardParameterType> type = ParseEnum<CardParameterType>(parameterName);
    if (!type)
        throw std::invalid_argument(fmt::format("'{}' is not a parameter of a card", parameterName));
    const std::string picture = At(*_parameterIcons, std::to_underlying(*type));
    if (picture.empty() || picture == "-")
        return;
    _icon->SetPicture(Picture::Load(picture));
    _icon->NativeSize();
    _icon->SetActive(true);
}
