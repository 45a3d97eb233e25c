#include "features/medley/difficulty/MedleyDifficultySelectClubInfo.h"

#include "engine/canvas/Rect.h"
#include "engine/graphics/world/Camera.h"
#include "features/club/items/ClubItemListPopUp.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "features/medley/DJBoothLive.h"
#include "features/profile/ProfileView.h"
#include "framework/ui/OnPress.h"
#include "live/start/LiveStartInfo.h"
#include "master/cards/CardMaster.h"
#include "shared/Player.h"

REGISTER_COMPONENT(MedleyDifficultySelectClubInfo);

namespace {

// Returns the card ids of the costumes in which the characters of the booth's owner dance. If the medley does not come
// from a DJ booth, returns nothing, and the characters of the player's own deck dance.
std::optional<std::vector<int>> ClothesOf(const std::shared_ptr<DJBoothLive>& booth, bool isMine)
{
    if (!booth)
        return std::nullopt;
    std::vector<int> clothes;
    for (const auto& card : booth->ClubCards) {
        if (const CardMaster* master = CardMaster::GetOrDefault(card->Id))
            clothes.push_back(master->GetClothCardId(isMine));
    }
    return clothes;
}

Task<> ShowItemsAsync(std::string nickname, ClubItemListPopUp::Items items)
{
    const auto popup = co_await ClubItemListPopUp::CreateForAsync(std::move(nickname));
    popup->SetAttention(CommonTextType::ApplyClubItemEffectInLiveDescription, GetText(CommonTextType::OfOwnClub));
    co_await popup->ShowAsync(std::move(items));
}

} // namespace

Task<> MedleyDifficultySelectClubInfo::SetDataAsync(std::shared_ptr<LiveStartInfo> startInfo)
{
    const auto booth = startInfo->As<DJBoothLive>();
    const auto owner = booth ? booth->DJBoothOwnerProfile : nullptr;
    const bool isMine = !owner || owner->Id == Player::Data->Profile->Id;
    const Ref<ClubBackgroundModule> stage = co_await ClubBackgroundModule::GetInstanceAsync();
    co_await stage->SetAsync(ClothesOf(booth, isMine), startInfo->Club(), ClubCharacter::SDPose::Normal, true);
    stage->ToggleEffectAll([isMine](const ClubItemObject& object) { return !isMine || *object.IsAlwaysAnimate; });

    _ownerPanel->SetActive(!isMine);
    if (isMine)
        co_return;
    _profile->SetData(*owner);
    OnPress(this, _liveViewButton, [this, stage] { return stage->CheckClubAsync(_clubCamera->GetTransform()); });
    OnPress(this, _itemListButton,
            [name = owner->Nickname, items = startInfo->Club().Items] { return ShowItemsAsync(name, items); });
}
