#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/objects/Card.h"

class CardSkillView;
class Gauge;

// Shows a card's level, values and skills, with buttons to train them, and the character's small figure.
class CardDetailView : public Component {
public:
    // Call this only once, because each call connects the buttons again.
    void SetData(std::shared_ptr<Shared::Objects::Card> card);

private:
    void ShowLevel();
    void ShowParameters();
    void WireTraining();
    Task<> ChangeSDPoseAsync(Shared::Objects::Card::SDPose pose);

    Wired<Label> _currentLevel{this, "_currentLevel"};
    Wired<Label> _maxLevel{this, "_maxLevel"};
    Wired<Gauge> _expGauge{this, "_expGauge"};
    Wired<Label> _expToNextLevel{this, "_expToNextLevel"}; // its parent node is hidden while _expMaxMark is shown
    Wired<Node> _expMaxMark{this, "_expMaxMark"};
    Wired<Button> _upgradeButton{this, "_upgradeButton"};
    Wired<Button> _limitBreakButton{this, "_limitBreakButton"};
    Wired<Image> _sdCharacter{this, "_sdCharacter"};
    Wired<Button> _changeSDCharaPoseButton{this, "_changeSDCharaPoseButton"};
    Wired<Label> _totalParam{this, "_totalParam"};
    Wired<Label[]> _params{this, "_params"};
    Wired<Label[]> _paramPercents{this, "_paramPercents"};
    Wired<CardSkillView> _skillView{this, "_skillView"};
    Wired<Label> _skillLevel{this, "_skillLevel"};
    Wired<Button> _skillExpButton{this, "_skillExpButton"};

    std::shared_ptr<Shared::Objects::Card> _card;
    Shared::Objects::Card::SDPose _pose{};
};
