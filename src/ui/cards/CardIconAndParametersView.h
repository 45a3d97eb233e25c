#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Card.h"

class CardIcon;

// A card's icon beside its values. The colour of a value tells whether it is higher or lower than the same value of
// `compareTarget`.
class CardIconAndParametersView : public Component {
public:
    // Both cards may be null. The task ends when the picture is shown.
    Task<> SetDataAsync(std::shared_ptr<Shared::Objects::Card> card,
                        std::shared_ptr<Shared::Objects::Card> compareTarget = nullptr);

private:
    static void SetNumberText(Label& text, int num, int compareNum);

    Wired<CardIcon> _icon{this, "_icon"};
    Wired<Label> _totalParameterText{this, "_totalParameterText"};
    Wired<Label[]> _parameterTexts{this, "_parameterTexts"};
};
