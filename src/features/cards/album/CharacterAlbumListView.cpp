#include "features/cards/album/CharacterAlbumListView.h"

#include "features/cards/ISingleCardPresenter.h"
#include "features/cards/album/CharacterAlbumAcquisitionPopup.h"
#include "features/cards/illust/CardIllustExpandView.h"
#include "features/cards/illust/CardIllustView.h"
#include "framework/appbase/Popup.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "master/cards/CardMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(CharacterAlbumListCell);
REGISTER_COMPONENT(CharacterAlbumListView);

class CardDetailPresenter;

void CharacterAlbumListCell::OnWake()
{
    OnPress(this, _holdButton, [this] { return PressAsync(); });
    _holdButton->OnHold().Subscribe(this, [this] {
        if (_data->IsUnlocked())
            ISingleCardPresenter::LoadAsync<CardDetailPresenter>(_data->Card.Id).Forget();
    });
}

void CharacterAlbumListCell::UpdateData(const CharacterAlbumCardData& data)
{
    _data = data;
    // In the list, even premium cards show an illustration that does not move. They are animated only when they are
    // enlarged.
    Shared::Objects::Card still = data.Card;
    still.IllustType = std::min(still.IllustType, CardIllustType::LimitBreak);
    _illustView->SetData(still);
    _blackCover->SetActive(!data.IsUnlocked());
}

Task<> CharacterAlbumListCell::PressAsync()
{
    const CardMaster* master = _data->Card.Master();
    if (_data->IsUnlocked())
        co_await ExpandAsync();
    else if (_data->Status == CharacterAlbumCardStatus::NotOwned)
        co_await OpenPopupAsync<CharacterAlbumAcquisitionPopup>(master);
    else if (co_await Popup(master->GetCardAndCharacterName())
                 .ShowOkCancelPopupAsync(CommonTextType::UnlockWhenLimitBreak, "取消", CommonTextType::MemberDetail))
        co_await ISingleCardPresenter::LoadAsync<CardDetailPresenter>(master->Id);
}

Task<> CharacterAlbumListCell::ExpandAsync()
{
    if (_data->Card.IllustType == CardIllustType::MaxLimitBreak) {
        const auto block = InputBlockController::BlockWithUsing();
        co_await TextureExtensions::BindAsync(Context->Source.LoadAsync(_data->Card), _illustView->Illust());
    }
    Context->ExpandView->SetSmallImage(_illustView->Illust());
    Context->ExpandView->Expand(&_data->Card);
}

void CharacterAlbumListView::Initialize(int unlockedCount, int totalCount)
{
    _unlockRate->SetText(fmt::format("{}/{}", unlockedCount, totalCount));
    VerticalGridListManager::Initialize(
        std::make_shared<CharacterAlbumListContext>(CharacterAlbumListContext{_expandView}));
    _expandView->OnStateChanged().Subscribe(this, [this](CardIllustExpandView::State state) {
        if (state == CardIllustExpandView::State::Small)
            _context->Source.Rest();
    });
}
