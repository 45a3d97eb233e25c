#include "features/music/detail/MusicDetailPopup.h"

#include "app/tutorial/TutorialManager.h"
#include "core/Format.h"
#include "core/Strings.h"
#include "features/music/detail/MusicJacketAndTrendView.h"
#include "features/music/favorites/MusicDetailFavoriteButton.h"
#include "features/music/shop/MusicGift.h"
#include "features/music/shop/MusicPurchase.h"
#include "features/music/shop/MusicPurchaseBonusButton.h"
#include "features/music/widgets/AllDifficultyView.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "shared/Player.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/popup/BottomButtonElements.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(MusicDetailPopup, QZVPopupContentBase);

static void NarrowForARowOfFour(Ref<Component> element)
{
    constexpr float ButtonWidth = 300;
    element->GetRect()->SetWidth(ButtonWidth);
}

Task<> MusicDetailPopup::ShowAsync(const MusicMaster* music, MusicDetailOffers offers)
{
    _music = music;
    _offers = std::move(offers);
    SetTitle(CommonTextType::MusicDetail);
    _jacket->SetDataChangeDifficulty(music->Id);
    _musicName->Run(music->Name);
    _unitName->Run(music->UnitName());
    _authors->SetText(music->GetAuthors("\n"));
    _levels->SetData(music);
    _favoriteButton->SetData(music->Id);

    NarrowForARowOfFour(co_await AddCloseButtonAsync());
    if (const std::function<void()> action = _offers.Other.second)
        (co_await AddCloseButtonAsync(ReplaceAll(_offers.Other.first, "\n", " "), true))
            ->GetButton()
            ->OnClick.Add(this, action);
    else if (_offers.OnBuy && !music->IsLesson() && !music->IsHidden)
        co_await AddShopButtonsAsync();
    co_await ShowAsync();
}

const Stream<>& MusicDetailPopup::OnUpdateFavorite() const
{
    return _favoriteButton->OnUpdate();
}

Task<> MusicDetailPopup::AddShopButtonsAsync()
{
    using namespace MusicCategoryExtensions;
    const std::int64_t targetId = _offers.BuyTargetId.value_or(Player::Data->Profile->Id);
    const bool canBuy = targetId == Player::Data->Profile->Id && CanPurchase(_music->Category);

    if (canBuy && !Player::IsOwnedMusicWithoutLivePass(_music)) {
        const StockMaster* medal = MusicPurchase::MedalFor(_music);
        co_await AddMedalButtonAsync(CommonTextType::Purchase, medal, [this, medal] { return BuyAsync(medal); });
        _missingMedal->SetText(Format(_missingMedal->Text(), medal->Name));
        _missingMedal->SetActive(medal->GetStockNumOnConsume() < medal->ConsumeAmount);
    }
    if (_offers.OnGift && CanPresent(_music->Category)) {
        co_await AddMedalButtonAsync(CommonTextType::SendGift, StockMaster::Get(GetPresentStockId(_music->Category)),
                                     [this, targetId] { return GiveAsync(targetId); });
    }
    if (canBuy && _offers.OnGift && !Player::IsOwnedMusic(_music) && !TutorialManager::IsMainTutorial())
        (co_await CreateLivePassButtonAsync())->GetButton()->OnClick.Add(this, [this] { _onSceneChanged.Emit(); });
    _purchaseBonusButton->SetData(_music);
}

Task<> MusicDetailPopup::AddMedalButtonAsync(CommonTextType text, const StockMaster* medal, PressHandler onPress)
{
    const Ref<BuyButtonElement> element = co_await AddBuyButtonAsync();
    NarrowForARowOfFour(element);
    element->SetText(GetText(text));
    element->SetStockCount(medal->ConsumeAmount);
    element->GetButton()->SetInteractable(medal->GetStockNumOnConsume() >= medal->ConsumeAmount);
    OnPress(this, element->GetButton(), onPress);
    ShowTexture(medal->GetFramelessIconAsync(), element->StockImage());
}

Task<> MusicDetailPopup::BuyAsync(const StockMaster* medal)
{
    if (co_await MusicPurchase::OfferAsync(_music, medal, _offers.OnBuy))
        HideAsync().Forget();
}

Task<> MusicDetailPopup::GiveAsync(std::int64_t targetId)
{
    const bool isForTarget = targetId != Player::Data->Profile->Id;
    const auto receiver =
        co_await (isForTarget ? MusicGift::FindReceiverAsync(targetId) : MusicGift::ChooseReceiverAsync(_music));
    if (!receiver)
        co_return;
    HideAsync().Forget();
    MusicGift::OfferAsync(_music, receiver, isForTarget ? _offers.OnBuy : _offers.OnGift).Forget();
}
