#include "ui/items/StockIcon.h"

#include "assets/caches/TextureCache.h"
#include "assets/movie/MoviePlayer.h"
#include "core/Format.h"
#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/gacha/GachaTableMaster.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "master/profile/ProfileMasters.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/objects/Card.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/items/ItemDetails.h"

REGISTER_COMPONENT(StockIcon);

namespace {

// Loads the icon of a reward. Returns nothing for cards and for spare copies of cards.
std::optional<TextureTask> LoadIcon(RewardCategory category, int id)
{
    switch (category) {
    case RewardCategory::Stock:
        return StockMaster::Get(id)->GetTextureAsync();
    case RewardCategory::ClubItem:
        return ClubItemMaster::Get(id)->GetIconAsync();
    case RewardCategory::Music:
        return MusicMaster::Get(id)->GetTextureAsync(true);
    case RewardCategory::Stamp:
        return StampMaster::GetTextureAsync(id);
    case RewardCategory::Honor:
        return TextureCache::Instance().GetOrLoadAsync("ondemand/reward_icon/honor.png");
    case RewardCategory::Episode:
        return TextureCache::Instance().GetOrLoadAsync("ondemand/reward_icon/episode.png");
    case RewardCategory::Movie:
        return TextureCache::Instance().GetOrLoadAsync("ondemand/reward_icon/movie.png");
    default:
        return std::nullopt;
    }
}

} // namespace

Task<> StockIcon::SetIconAsync(int id, bool holdShowDetail, RewardCategory category)
{
    BeginItem(holdShowDetail ? DetailOf(category, id) : nullptr);
    if (category == RewardCategory::DuplicateCard)
        co_await ShowCardStackAsync(id);
    else if (const std::optional<TextureTask> load = LoadIcon(category, id))
        co_await TextureExtensions::BindAsync(*load, _iconImage);
}

Task<> StockIcon::SetIconAsync(const GachaRouletteMaster* master, int totalSteps, bool holdShowDetail)
{
    if (master->IsStock()) {
        SetNumText(master->EffectValue);
        return SetIconAsync(master->TargetId, holdShowDetail);
    }

    const HoldAction showDetail = [=] { return ItemDetails::ShowRouletteSlotAsync(master, totalSteps); };
    BeginItem(holdShowDetail ? showDetail : nullptr);
    HideNumText();
    const std::string path = Format("ondemand/gacha/roulette/{0}.png", master->Id);
    return TextureExtensions::BindAsync(path, _iconImage);
}

void StockIcon::SetNumText(int num)
{
    _itemNum->GetNode()->Parent()->SetActive(true);
    _itemNum->SetText(Format("x{0}", num));
}

void StockIcon::HideNumText()
{
    _itemNum->GetNode()->Parent()->SetActive(false);
}

void StockIcon::OnWake()
{
    _button->OnHold().Subscribe(this, [this] {
        if (_holdAction)
            _holdAction().Forget();
    });
}

// Returns the action for a long press: it opens a popup with details or, for a movie, plays the movie. Returns null if
// there is nothing to show. The action stores only the id, and looks up the table row when it is called.
StockIcon::HoldAction StockIcon::DetailOf(RewardCategory category, int id)
{
    switch (category) {
    case RewardCategory::Stock:
        return [id] { return ItemDetails::ShowStockAsync(StockMaster::Get(id)); };
    case RewardCategory::ClubItem:
        return [id] { return ItemDetails::ShowClubItemAsync(id); };
    case RewardCategory::Music:
        if (const MusicMaster* music = MusicMaster::GetOrDefault(id); !music || !music->IsValidTerm())
            return nullptr;
        return [id] { return ItemDetails::ShowMusicAsync(MusicMaster::Get(id)); };
    case RewardCategory::Honor:
        return [id] { return ItemDetails::ShowHonorAsync(HonorMaster::Get(id)); };
    case RewardCategory::Movie:
        if (const MusicMaster* music = MusicMaster::GetOrDefault(id);
            !music || music->StartDate > DateTimeHelper::Now())
            return nullptr;
        return [id] { return MoviePlayer::ShowAsync(MusicMaster::Get(id)); };
    case RewardCategory::DuplicateCard:
        return [id] { return ItemDetails::ShowCardStackAsync(CardMaster::Get(id)); };
    default:
        return nullptr;
    }
}

void StockIcon::BeginItem(HoldAction holdAction)
{
    ++_itemsShown;
    _holdAction = std::move(holdAction);
    _cardStackImage->SetActive(false);
    _cardStackCoverImage->SetActive(false);
}

Task<> StockIcon::ShowCardStackAsync(int cardId)
{
    const int item = _itemsShown;
    // Removes the picture of the previous item, which would otherwise stay until this card's picture has loaded.
    TextureExtensions::StopLoading(_iconImage);
    _iconImage->SetTexture(nullptr);
    const Shared::Objects::Card card{.Id = cardId};
    const std::shared_ptr<Texture> face =
        co_await card.LoadIconImageAsync(Shared::Objects::CardIconTextureSize::Normal);
    if (item != _itemsShown)
        co_return;

    // SetColorTexture(nullptr) keeps the picture of the previous card. So the image is hidden when this card has no
    // picture.
    _cardStackImage->SetColorTexture(face);
    _cardStackImage->SetActive(face != nullptr);
    _cardStackCoverImage->SetActive(true);
    co_await TextureExtensions::BindAsync(DoneTask(*_cardStackBaseTexture), _iconImage);
}
