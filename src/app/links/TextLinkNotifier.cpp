#include "app/links/TextLinkNotifier.h"

#include "core/Strings.h"
#include "engine/canvas/Rect.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/Player.h"

REGISTER_COMPONENT(TextLinkNotifier, TouchArea);

namespace {

constexpr float RoomAround = 8;

// Returns the rectangle around the link. If the link has several lines, only the first line is included.
Box BoxOf(const TextLink& link, const Label& label)
{
    const TextCaret start = label.CaretAt(link.first);
    Box box = Box::FromSize(start.bottom, {0, start.height});
    for (int index = link.first + 1; index <= link.first + link.length; ++index) {
        if (const Vector2 place = label.CaretAt(index).bottom; place.y == start.bottom.y)
            box = box.Including(place);
    }
    return box.Expanded(RoomAround);
}

} // namespace

Stream<CustomHrefCommand> TextLinkNotifier::OnClickLinkAsCustomHref() const
{
    return _onClickLink.Select([](const TextLink& link) {
        const std::string playerId = Player::Data ? Player::Data->Profile->PlayerId.value_or("") : "";
        return CustomHrefCommand::Create(ReplaceAll(link.id, "[PlayerId]", playerId));
    });
}

void TextLinkNotifier::OnPointerClick(const PointerEvent& event)
{
    if (const auto link = GetNode()->Get<Label>()->LinkAt(event.position))
        _onClickLink.Emit(*link);
}

void TextLinkNotifier::UpdateLate()
{
    const Ref<Label> label = GetNode()->Get<Label>();
    const Box bounds = GetRect()->Bounds();
    if (label && (label->Text() != _text || bounds != _bounds)) {
        _text = label->Text();
        _bounds = bounds;
        PlaceButtons(*label);
    }
}

void TextLinkNotifier::PlaceButtons(const Label& label)
{
    for (const Ref<Node>& button : std::exchange(_buttons, {}))
        Destroy(button);
    MarkedText text;
    text.ReadMarkup(_text);
    for (const TextLink& link : text.links) {
        const Ref<Button> button = Node::New("link", GetNode())->Add<Button>();
        const Box box = BoxOf(link, label);
        button->GetRect()->SetFree(true);
        button->GetRect()->SetSize(box.Size());
        button->GetRect()->SetLocalPosition(box.Center());
        button->OnClick.Add(this, [this, link] { _onClickLink.Emit(link); });
        _buttons.push_back(button->GetNode());
    }
}
