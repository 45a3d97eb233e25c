#pragma once

#include "engine/text/Label.h"
#include "framework/popup/elements/BaseElement.h"
#include "shared/objects/Card.h"

// A card's three values, and beside them those that a training is going to raise.
class CardParameterView : public Component {
public:
    void SetData(const Shared::Objects::Card& cardBefore, const Shared::Objects::Card& cardAfter);
    // `ignoreParameterLevel` leaves out what the player has trained the character to.
    void SetData(const Shared::Objects::Card& card, bool ignoreParameterLevel);

private:
    void Show(CardParameters before, CardParameters after);

    Wired<Label[]> _beforeParamTexts{this, "_beforeParamTexts"};
    Wired<Label[]> _afterParamTexts{this, "_afterParamTexts"};
};

// The same as a part of a popup.
class ParameterElement : public Orvel::Popup::BaseElement {
public:
    void UpdateParameter(const Shared::Objects::Card& cardBefore, const Shared::Objects::Card& cardAfter)
    {
        _parameterView->SetData(cardBefore, cardAfter);
    }

private:
    Wired<CardParameterView> _parameterView{this, "_parameterView"};
};
