#pragma once

#include "engine/text/Label.h"
#include "framework/popup/elements/BaseElement.h"
#include "shared/objects/Card.h"

// The three values of a card. If a training would raise a value, the new value is shown beside the old one.
class CardParameterView : public Component {
public:
    void SetData(const Shared::Objects::Card& cardBefore, const Shared::Objects::Card& cardAfter);
    // With `ignoreParameterLevel`, the values do not include what the player has gained by training the character.
    void SetData(const Shared::Objects::Card& card, bool ignoreParameterLevel);

private:
    void Show(CardParameters before, CardParameters after);

    Wired<Label[]> _beforeParamTexts{this, "_beforeParamTexts"};
    Wired<Label[]> _afterParamTexts{this, "_afterParamTexts"};
};

class ParameterElement : public Orvel::Popup::BaseElement {
public:
    void UpdateParameter(const Shared::Objects::Card& cardBefore, const Shared::Objects::Card& cardAfter)
    {
        _parameterView->SetData(cardBefore, cardAfter);
    }

private:
    Wired<CardParameterView> _parameterView{this, "_parameterView"};
};
