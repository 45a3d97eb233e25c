#include "features/music/shop/MusicShopListView.h"

#include "assets/sound/SoundExtensions.h"
#include "features/music/shop/MusicShopModel.h"
#include "features/music/shop/MusicShopStockCell.h"
#include "framework/ui/OnPress.h"
#include "master/music/MusicMaster.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(MusicShopListView);

void MusicShopListView::Show(std::shared_ptr<MusicShopModel> model)
{
    Initialize(model);
    _notOwnedOnly->SetSilently(model->NotOwnedOnly());
    SoundExtensions::AddSE(_notOwnedOnly->OnChanged).Add(this, [this](bool isOn) {
        _context->SetNotOwnedOnly(isOn);
        UpdateView();
    });
    _wishlistOnly->SetSilently(model->WishlistOnly());
    SoundExtensions::AddSE(_wishlistOnly->OnChanged).Add(this, [this](bool isOn) {
        _context->SetWishlistOnly(isOn);
        UpdateView();
    });

    const std::vector<MusicCategory> categories = model->Categories();
    std::vector<std::string> names;
    for (const MusicCategory category : categories)
        names.push_back(EnumText(category));
    ToggleExtensions::OnSelectChanged(_tab->Create(names)).Subscribe(this, [this, categories](int tab) {
        _currentCategory = categories.at(tab);
        UpdateView();
    });
}

void MusicShopListView::UpdateView(float contentPosition)
{
    SetList(_context->SongsOf(_currentCategory), contentPosition);
    for (const Ref<MusicShopListCell>& cell : _listItemViewList) {
        OnPress(this, cell->PreviewButton(), [this, cell] { _onPreview.Emit(cell->Music()); });
        OnPress(this, cell->PreviewStopButton(), [this] { _onPreviewStop.Emit(); });
        OnPress(this, cell->WishlistButton(), [this, cell] { _onToggleWishlist.Emit(cell->Music()); });
    }
    _stockCell->UpdateCell(_currentCategory);
}
