#pragma once

#include "engine/streams/Subject.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

class AllDifficultyView;
class LoopText;
class MusicDetailFavoriteButton;
class MusicJacketAndTrendView;
struct MusicMaster;
class MusicPurchaseBonusButton;
struct StockMaster;

// What the opener of a MusicDetailPopup allows beyond looking. The functions may be called after its screen has gone.
struct MusicDetailOffers {
    // The song has been got for the target. Without it nothing can be bought or given.
    std::function<void()> OnBuy{};
    // For whom songs are got; the player, unless another is named.
    std::optional<std::int64_t> BuyTargetId{};
    // The song has been given to somebody else. Without it neither gifts nor the live pass are offered.
    std::function<void()> OnGift{};
    // A button that leads to where the song is won, in place of all the others.
    std::pair<std::string, std::function<void()>> Other{};
};

// One song: its cover, its makers and its levels, and the ways to get it or to give it.
class MusicDetailPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has opened.
    Task<> ShowAsync(const MusicMaster* music, MusicDetailOffers offers = {});

    const Stream<>& OnUpdateFavorite() const;
    // The player leaves for the shop of the live pass.
    const Stream<>& OnSceneChanged() const { return _onSceneChanged; }

private:
    Task<> AddShopButtonsAsync();
    Task<> AddMedalButtonAsync(CommonTextType text, const StockMaster* medal, PressHandler onPress);
    Task<> BuyAsync(const StockMaster* medal);
    Task<> GiveAsync(std::int64_t targetId);

    Wired<MusicJacketAndTrendView> _jacket{this, "_jacket"};
    Wired<LoopText> _musicName{this, "_musicName"};
    Wired<LoopText> _unitName{this, "_unitName"};
    Wired<Label> _authors{this, "_authors"};
    Wired<Label> _missingMedal{this, "_missingMedal"};
    Wired<AllDifficultyView> _levels{this, "_levels"};
    Wired<MusicDetailFavoriteButton> _favoriteButton{this, "_favoriteButton"};
    Wired<MusicPurchaseBonusButton> _purchaseBonusButton{this, "_purchaseBonusButton"};

    const MusicMaster* _music = nullptr;
    MusicDetailOffers _offers;
    Subject<> _onSceneChanged;
};
