#pragma once

#include "features/music/shop/MusicShopListCell.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

namespace Engine {
class Toggle;
}
enum class MusicCategory;
class MusicShopStockCell;
class Tab;

// The songs of the shop, with a tab for each category, two filters, and the number of the player's medals.
class MusicShopListView
    : public SelectableVerticalGridListManager<MusicShopListCell, const MusicMaster*, std::shared_ptr<MusicShopModel>> {
public:
    void Show(std::shared_ptr<MusicShopModel> model);
    // Fills the list again, and scrolls it to `contentPosition`.
    void UpdateView(float contentPosition = 0);

    const Stream<const MusicMaster*>& OnPreview() const { return _onPreview; }
    const Stream<>& OnPreviewStop() const { return _onPreviewStop; }
    const Stream<const MusicMaster*>& OnToggleWishlist() const { return _onToggleWishlist; }

private:
    Wired<Tab> _tab{this, "_tab"};
    Wired<MusicShopStockCell> _stockCell{this, "_stockCell"};
    Wired<Toggle> _notOwnedOnly{this, "_notOwnedOnly"};
    Wired<Toggle> _wishlistOnly{this, "_wishlistOnly"};
    MusicCategory _currentCategory{};
    Subject<const MusicMaster*> _onPreview;
    Subject<> _onPreviewStop;
    Subject<const MusicMaster*> _onToggleWishlist;
};
