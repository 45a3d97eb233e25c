#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"
#include "shared/objects/UserProfile.h"

class ConsumeStockElement;
class LoopText;
struct MusicMaster;
class ProfileView;
struct StampMaster;
struct StockMaster;

// Asks the player to confirm a gift before it is sent, and lets them put a stamp on it.
class MusicShopGiftConfirmPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    using Profile = std::shared_ptr<Shared::Objects::UserProfile>;

    // Returns the id of the stamp, or 0 when the player has chosen none. Empty when the player does not send the gift.
    Task<std::optional<int>> ShowAsync(const MusicMaster* music, const StockMaster* medal, Profile receiver)
    {
        return _answer.WhenClosedAsync(OpenAsync(music, medal, std::move(receiver)));
    }

private:
    Task<> OpenAsync(const MusicMaster* music, const StockMaster* medal, Profile receiver);
    void TakeStamp(const StampMaster* stamp);

    Wired<Label> _confirmText1{this, "_confirmText1"};
    Wired<Label> _confirmText2{this, "_confirmText2"};
    Wired<LoopText> _musicNameText{this, "_musicNameText"};
    Wired<TextureImage> _musicJacket{this, "_musicJacket"};
    Wired<TextureImage> _stampImage{this, "_stampImage"};
    Wired<Node> _stampDefaultImage{this, "_stampDefaultImage"};
    Wired<ProfileView> _profileView{this, "_profileView"};
    Wired<ConsumeStockElement> _consumeElement{this, "_consumeElement"};
    int _stampId = 0;
    PopupAnswer<std::optional<int>> _answer{this};
};
