#pragma once

#include "engine/graphics/Shape.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "ui/gestures/SwipeDetector.h"

class CharacterAbstractView;
struct CharacterMaster;

// The texts and buttons of a character's main screen. Call each On...Click() only once, because every call adds the
// button's sound again.
class CharacterTopView : public Component {
public:
    void SetData(const CharacterMaster* character);

    Event<>& OnProfileClick();
    Event<>& OnAlbumClick();
    Event<>& OnCharacterRankClick();
    Event<>& OnCharacterStoryClick();
    Event<>& OnCostumeClick();
    Event<>& OnParamUpgradeClick();
    Event<>& OnRankRewardClick();
    const Stream<SwipeDetector::Direction>& OnSwipeHorizon() const { return _onSwipeHorizon; }
    // Emits when the player taps the character. The swipe area covers the character, and so receives these taps.
    const Stream<>& OnFigurePush() const { return _swipeDetecter->OnPush(); }

protected:
    void OnWake() override;

private:
    Wired<CharacterAbstractView> _characterAbstractView{this, "_characterAbstractView"};
    Wired<Label> _characterRank{this, "_characterRank"};
    Wired<Label[]> _textParamUpgrades{this, "_textParamUpgrades"};
    Wired<Button> _profileButton{this, "_profileButton"};
    Wired<Button> _albumButton{this, "_albumButton"};
    Wired<Button> _characterStoryButton{this, "_characterStoryButton"};
    Wired<Button> _costumeButton{this, "_costumeButton"};
    Wired<Button> _characterRankButton{this, "_characterRankButton"};
    Wired<Button> _buttonParamUpgrade{this, "_buttonParamUpgrade"};
    Wired<Button> _characterRankRewardButton{this, "_characterRankRewardButton"};
    Wired<Node> _newBadgeCharacterStory{this, "_newBadgeCharacterStory"};
    Wired<SwipeDetector> _swipeDetecter{this, "_swipeDetecter"};
    Wired<Shape[]> _buttonImages{this, "_buttonImages"}; // drawn in the character's colour
    Subject<SwipeDetector::Direction> _onSwipeHorizon;
};
