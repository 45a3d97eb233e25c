#pragma once

#include "app/links/CustomHrefCommand.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "engine/streams/Subject.h"
#include "engine/text/Markup.h"

// Tells of taps on the links in the label of its node: <Text><with><TextLinkNotifier id="_notifier"/></with></Text>.
// On each of them lies a button, which keys can reach.
class TextLinkNotifier : public TouchArea, public IPressHandler {
public:
    const Stream<TextLink>& OnClickLink() const { return _onClickLink; }
    // With the player's own id for "[PlayerId]". It is the subscriber who executes the command.
    Stream<CustomHrefCommand> OnClickLinkAsCustomHref() const;

    void OnPointerClick(const PointerEvent& event) override;

protected:
    void UpdateLate() override;

private:
    void PlaceButtons(const Label& label);

    Subject<TextLink> _onClickLink;
    std::vector<Ref<Node>> _buttons;
    std::string _text; // for which they were made
    Box _bounds;
};
