#include "assets/sound/SoundExtensions.h"
#include "engine/widgets/Button.h"
#include "features/medley/MedleyNotOwnedPopup.h"
#include "features/music/detail/MusicDetailPopup.h"
#include "features/music/shop/MusicShopPresenter.h"
#include "framework/popup/PopupCreator.h"
#include "framework/popup/elements/ButtonElement.h"
#include "framework/scene/SceneManager.h"
#include "master/music/MusicMaster.h"
#include "shared/Player.h"
#include "shared/helpers/Collections.h"
#include "shared/services/DJBoothRecords.h"

namespace Shared::Services {
namespace {

using Musics = std::vector<const MusicMaster*>;
using Orvel::Popup::PopupCreator::CreateAsync;

// The callbacks of CheckOwnedMusicAsync(). Either may be empty.
struct Listeners {
    std::function<void()> onBuy;
    std::function<void()> onSceneChanged;
};

Task<> OfferSongAsync(Ref<MedleyNotOwnedPopup> refusal, const MusicMaster* music, Listeners listeners)
{
    const Ref<MusicDetailPopup> detail = co_await CreateAsync<MusicDetailPopup>();
    if (listeners.onSceneChanged)
        detail->OnSceneChanged().Subscribe(detail.Get(), listeners.onSceneChanged);
    const std::function<void()> nothing = [] {};
    co_await detail->ShowAsync(music, {.OnBuy = listeners.onBuy ? listeners.onBuy : nothing, .OnGift = nothing});
    co_await detail->WaitHideAsync();
    if (refusal)
        co_await refusal->HideAsync();
}

void LeaveForShop(Ref<MedleyNotOwnedPopup> refusal, const Listeners& listeners)
{
    SceneManager::LoadSceneAsync<MusicShopPresenter>([](Ref<MusicShopPresenter> screen) {
        return screen->InitializeAsync(Player::Data->Profile->Id);
    }).Forget();
    refusal->HideAsync().Forget();
    if (listeners.onSceneChanged)
        listeners.onSceneChanged();
}

// Returns what the button for buying does. If one of the missing songs is for sale, it opens the dialog of this song.
// If several are for sale, it opens the shop. Returns an empty function if none is for sale.
std::function<void()> WayToBuy(Ref<MedleyNotOwnedPopup> refusal, Musics musics, Listeners listeners)
{
    std::erase_if(musics, [](const MusicMaster* music) { return music->HasUnlockInfo(); });
    if (musics.size() == 1)
        return [=] { OfferSongAsync(refusal, musics.front(), listeners).Forget(); };
    if (musics.size() > 1)
        return [=] { LeaveForShop(refusal, listeners); };
    return nullptr;
}

Task<bool> RefuseAsync(Musics missing, std::string buttonName, Listeners listeners)
{
    const Ref<MedleyNotOwnedPopup> popup = co_await CreateAsync<MedleyNotOwnedPopup>();
    co_await popup->AddCancelButtonAsync();
    if (const std::function<void()> buy = WayToBuy(popup, missing, listeners)) {
        const auto element = co_await popup->AddBottomButtonAsync(true);
        element->SetText(GetText(CommonTextType::Purchase));
        SoundExtensions::AddSE(element->GetButton()->OnClick, OutgameSE::OK).Add(popup.Get(), buy);
    }
    co_await popup->ShowAsync(missing, buttonName);
    co_await popup->WaitHideAsync();
    co_return false;
}

} // namespace

Task<bool> DJBoothMedley::CheckOwnedMusicAsync(std::string buttonName, std::function<void()> onBuy,
                                               std::function<void()> onSceneChanged) const
{
    if (!IsValidMedley())
        return DoneTask(false);
    // A set list may have the same song twice. It is listed and bought only once.
    Musics missing = Orvel::Extensions::DistinctBy(GetMusics(), std::identity());
    std::erase_if(missing, Player::IsOwnedMusic);
    if (missing.empty())
        return DoneTask(true);
    return RefuseAsync(std::move(missing), std::move(buttonName), {std::move(onBuy), std::move(onSceneChanged)});
}

} // namespace Shared::Services
