#include "ui/cards/CardIconAndParametersView.h"

#include "ui/ColorPreset.h"
#include "ui/cards/CardIcon.h"

#include <numeric>

REGISTER_COMPONENT(CardIconAndParametersView);

using Shared::Objects::Card;

Task<> CardIconAndParametersView::SetDataAsync(std::shared_ptr<Card> card, std::shared_ptr<Card> compareTarget)
{
    if (card) {
        const CardParameters values = card->GetParameters();
        const CardParameters compared = compareTarget ? compareTarget->GetParameters() : values;
        SetNumberText(*_totalParameterText, std::reduce(values.begin(), values.end()),
                      std::reduce(compared.begin(), compared.end()));
        for (std::size_t index = 0; index < values.size(); ++index)
            SetNumberText(*_parameterTexts[index], values[index], compared[index]);
    } else {
        std::vector<Ref<Label>> texts = _parameterTexts;
        texts.push_back(_totalParameterText);
        for (const Ref<Label>& text : texts) {
            text->SetText("---");
            text->SetColor(Color::White);
        }
    }
    return _icon->SetDataAsync(std::move(card));
}

void CardIconAndParametersView::SetNumberText(Label& text, int num, int compareNum)
{
    text.SetNumber(num);
    if (num == compareNum)
        text.SetColor(Color::White);
    else
        text.SetColor(num > compareNum ? ColorPreset::ParameterUp : ColorPreset::ParameterDown);
}
