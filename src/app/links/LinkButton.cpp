#include "app/links/LinkButton.h"

#include "app/links/CustomHrefCommand.h"
#include "app/links/IPlayersScreen.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "framework/popup/FullScreenPopupContentBase.h"
#include "framework/scene/SceneManager.h"

REGISTER_COMPONENT(LinkButton, SingleTouchButton);
REGISTER_COMPONENT(LinkGroup);

namespace {

bool IsShown(const LinkItems& screen)
{
    const auto players = SceneManager::CurrentScene().As<IPlayersScreen>();
    return screen.Name() == SceneManager::CurrentSceneName() && (!players || players->IsOwn());
}

// This is a free function, so that it continues even after the page has been closed and the button has been destroyed.
Task<> FollowAsync(CustomHrefCommand link, Ref<FullScreenPopupContentBase> page, bool closesPage)
{
    const bool changesScreen = link.HrefType() == CustomHrefType::Scene;
    if (page && (changesScreen || closesPage))
        co_await page->HideAsync();
    if (!changesScreen || !IsShown(LinkItems(link.Value())))
        link.Execute();
}

} // namespace

bool LinkButton::HasTarget() const
{
    return CustomHrefCommand::Create(*_link).HasTarget();
}

void LinkButton::OnWake()
{
    SoundExtensions::AddSE(OnClick).Add(this, [this] {
        FollowAsync(CustomHrefCommand::Create(*_link), GetNode()->FindAbove<FullScreenPopupContentBase>(), _closesPage)
            .Forget();
    });
    if (!HasTarget())
        GetNode()->SetActive(false);
}

void LinkGroup::OnWake()
{
    const auto buttons = GetNode()->FindAll<LinkButton>(WithInactive);
    if (std::ranges::none_of(buttons, [](const Ref<LinkButton>& button) { return button->HasTarget(); }))
        GetNode()->SetActive(false);
}
