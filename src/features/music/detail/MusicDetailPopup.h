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

// The callbacks for the buttons of a MusicDetailPopup. They must not rely on the screen that has opened the popup,
// because this screen may be gone when they are called.
struct MusicDetailOffers {
    // Called when the song has been bought, or when it turns out that its new owner already has it. The new owner is
    // the player, or the user BuyTargetId if there is one. If OnBuy is empty, the popup has no buttons for buying the
    // song or giving it to a friend.
    std::function<void()> OnBuy{};
    // The id of the user for whom songs are bought. If empty, the player buys for themselves.
    std::optional<std::int64_t> BuyTargetId{};
    // Called when the player has given the song to a friend, or when it turns out that the friend already has it. When
    // this is empty, the popup offers neither gifts nor the live pass.
    std::function<void()> OnGift{};
    // The text and the action of a button that leads to where the song can be unlocked. When there is an action, this
    // button takes the place of those for buying and giving.
    std::pair<std::string, std::function<void()>> Other{};
};

// Shows one song with its cover, its authors and the levels of its charts, and offers to buy it or to give it away.
class MusicDetailPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup has opened.
    Task<> ShowAsync(const MusicMaster* music, MusicDetailOffers offers = {});

    const Stream<>& OnUpdateFavorite() const;
    // Emitted when the player leaves for the shop to buy the live pass.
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
