#include "app/links/CustomHrefCommand.h"

#include "app/links/LinkTargets.h"
#include "core/Log.h"
#include "engine/services/AddressOpener.h"
#include "features/information/InformationLink.h"

namespace {

CustomHrefType TypeOfWord(std::string_view word)
{
    if (word == "scene")
        return CustomHrefType::Scene;
    if (word == "external")
        return CustomHrefType::External;
    if (word == "popup")
        return CustomHrefType::Popup;
    if (word == "info")
        return CustomHrefType::Information;
    return CustomHrefType::Internal;
}

} // namespace

CustomHrefCommand CustomHrefCommand::Create(std::string_view text)
{
    const std::size_t colon = text.find(':');
    if (colon == std::string_view::npos)
        return {CustomHrefType::Internal, text};
    return {TypeOfWord(text.substr(0, colon)), text.substr(colon + 1)};
}

bool CustomHrefCommand::HasTarget() const
{
    if (_hrefType == CustomHrefType::Scene)
        return SceneLink::Exists(LinkItems(_value).Name());
    if (_hrefType == CustomHrefType::Popup)
        return PopupLink::Exists(LinkItems(_value).Name());
    return _hrefType != CustomHrefType::Internal && !_value.empty();
}

bool CustomHrefCommand::IsDead() const
{
    return _hrefType != CustomHrefType::Internal && !_value.empty() && !HasTarget();
}

void CustomHrefCommand::Execute() const
{
    if (IsDead())
        LOG_ERROR("A link leads to \"{}\", which this version does not have", LinkItems(_value).Name());
    if (!HasTarget())
        return;

    switch (_hrefType) {
    case CustomHrefType::Scene:
        return SceneLink::Open(LinkItems(_value));
    case CustomHrefType::Popup:
        return PopupLink::OpenAsync(LinkItems(_value)).Forget();
    case CustomHrefType::External:
        return void(AddressOpener::Get().Open(_value));
    case CustomHrefType::Information:
        return ShowLinkedInformationAsync(_value).Forget();
    case CustomHrefType::Internal:
        return;
    }
}
