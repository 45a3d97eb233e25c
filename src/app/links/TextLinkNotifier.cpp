#include "app/links/TextLinkNotifier.h"

#include "core/Strings.h"
#include "engine/text/Label.h"
#include "shared/Player.h"

REGISTER_COMPONENT(TextLinkNotifier, TouchArea);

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
