#pragma once

#include "engine/streams/Subject.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

struct GachaDrawMaster;
struct GachaMaster;

namespace Shared::Services {
struct GachaAuditionCount;
}

// Shows how many more times the player can keep a set of cards from this audition. When all candidates have been drawn,
// a button opens the screen that shows them.
class GachaTopAuditionView : public Component {
public:
    // Hides the view if `draw` is null or does not belong to an audition.
    void Render(const GachaDrawMaster* draw, const Shared::Services::GachaAuditionCount& count);
    const Stream<const GachaDrawMaster*>& OnClickResult() const { return _onClickResult; }

    // Explains auditions to the player, once on each device. Does nothing if `gacha` is null. Completes when the popup
    // is open.
    static Task<> ShowDescriptionPopupAsync(const GachaMaster* gacha);

protected:
    void OnWake() override;

private:
    Wired<Label> _textLeftLimit{this, "_textLeftLimit"};
    Wired<Node> _objLeftLimit{this, "_objLeftLimit"};
    Wired<Button> _gachaResultButton{this, "_gachaResultButton"};
    const GachaDrawMaster* _master = nullptr;
    Subject<const GachaDrawMaster*> _onClickResult;
};
