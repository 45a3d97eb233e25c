#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/objects/Card.h"

class CardIllustView;
class CardParameterView;
class CardSkillView;

// Shows any card, whether the player has it or not. A button switches between its illustrations. The card's values do
// not include what the player has gained by training the character.
class CardDetailPopupView : public Component {
public:
    const Stream<Shared::Objects::Card>& OnIllustChanged() const { return _onIllustChanged; }

    void Render(Shared::Objects::Card card);

protected:
    void OnWake() override;

private:
    void ShowNextIllust();

    Wired<CardParameterView> _parameterView{this, "_parameterView"};
    Wired<CardSkillView> _skillView{this, "_skillView"};
    Wired<CardIllustView> _illustView{this, "_illustView"};
    Wired<Button> _illustChangeButton{this, "_illustChangeButton"};
    Setting<bool> _excludeMaxLimitBreak{this, "_excludeMaxLimitBreak"};
    Shared::Objects::Card _card;
    Subject<Shared::Objects::Card> _onIllustChanged;
};
