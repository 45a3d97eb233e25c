#include "shared/Player.h"

#include "engine/services/EventAttribution.h"
#include "net/ApiClient.h"
#include "shared/api/IUserService.h"

using namespace Shared::Objects;
using namespace Shared::Services;

Task<> Player::InitializeAsync()
{
    std::shared_ptr<UserResponse> user = co_await ApiClient::Create<IUserService>().GetFullUserInfoAsync();
    if (!user || !user->Profile)
        throw std::runtime_error("The server's reply contains no player");

    // The profile and the inventory must share one Card object, so that the profile shows later changes of the card.
    if (std::shared_ptr<Card>& shown = user->Profile->ProfileCard; shown && user->Inventory.Cards.contains(shown->Id))
        shown = user->Inventory.Cards.at(shown->Id);
    LiveSE::AddDefaultSEToEmptyLiveSEs(user->LiveSEs);

    Data = std::move(user);
    EventAttribution::Get().SetSessionParameter("user_id", std::to_string(Data->Profile->Id));
}
