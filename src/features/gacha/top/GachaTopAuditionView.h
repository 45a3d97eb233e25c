#pragma once

#include "engine/streams/Subject.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

struct GachaDrawMaster;
struct GachaMaster;

namespace Shared::Services {
struct GachaAuditionCount;
}

// How often something can still be kept from an audition, and the way to its candidates.
class GachaTopAuditionView : public Component {
public:
    // Hides for a draw of any other gacha, and for null.
    void Render(const GachaDrawMaster* draw, const Shared::Services::GachaAuditionCount& count);
    const Stream<const GachaDrawMaster*>& OnClickResult() const { return _onClickResult; }

    // Once on this device; null shows nothing. Done when the popup is open.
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
