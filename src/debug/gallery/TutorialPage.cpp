#include "app/tutorial/TutorialNavigator.h"
#include "engine/widgets/Button.h"

namespace {

// The gallery page for the TutorialNavigator, which points at the button that the player should press. It points at the
// three buttons of this page, one after another, and disappears when all of them have been pressed.
class TutorialPage : public Component {
    void OnWake() override
    {
        _buttons[0]->OnClick.Add(this, [this] { TutorialNavigator::Show(_buttons[2], "按下播放鍵。", 30, true); });
        _buttons[2]->OnClick.Add(this,
                                 [this] { TutorialNavigator::Show(_buttons[1], "最後是這一個。", 10, false, false); });
    }

    void OnStart() override { TutorialNavigator::Show(_buttons[0], "先按這裡。"); }

    Wired<Button[]> _buttons{this, "_buttons"};
};

} // namespace

REGISTER_COMPONENT(TutorialPage);
