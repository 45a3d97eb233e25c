#pragma once

#include "app/links/CustomHrefCommand.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "engine/streams/Subject.h"
#include "engine/text/Markup.h"

// Reports taps on the links in the text of its node: <Text><with><TextLinkNotifier id="_notifier"/></with></Text>. Each
// link is also covered by an invisible button, so that it can be selected with the keyboard.
class TextLinkNotifier : public TouchArea, public IPressHandler {
public:
    const Stream<TextLink>& OnClickLink() const { return _onClickLink; }
    // Like OnClickLink(), but reads each link as a CustomHrefCommand, such as "scene:EventTop,2". The subscriber has to
    // call Execute() on it. "[PlayerId]" in the link is replaced by the player's own id.
    Stream<CustomHrefCommand> OnClickLinkAsCustomHref() const;

    void OnPointerClick(const PointerEvent& event) override;

protected:
    void UpdateLate() override;

private:
    void PlaceButtons(const Label& label);

    Subject<TextLink> _onClickLink;
    std::vector<Ref<Node>> _buttons;
    std::string _text; // the text for which `_buttons` were made
    Box _bounds;
};
