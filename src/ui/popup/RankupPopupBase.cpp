#include "ui/popup/RankupPopupBase.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/canvas/Rect.h"
#include "framework/popup/Popup.h"

REGISTER_COMPONENT(RankupPopupBase, QZVPopupContentBase);

Task<> RankupPopupBase::ShowAsync(int beforeRank, int afterRank)
{
    return AwaitClosingAsync(OpenAsync(beforeRank, afterRank));
}

Task<> RankupPopupBase::OpenAsync(int beforeRank, int afterRank)
{
    Destroy(_popup->HeaderArea()->GetNode());
    _beforeRank->SetNumber(beforeRank);
    _afterRank->SetNumber(afterRank);
    co_await AddCloseButtonAsync();

    // The animation enlarges the number around its pivot. So the pivot is moved from the left edge of the number to its
    // middle. The number itself does not move.
    const Ref<Rect> number = _afterRank->GetRect();
    number->SetPivot({0.5f, 0.5f});
    number->SetX(number->Position().x + _afterRank->PreferredWidth() / 2);

    co_await ShowAsync();
    _rankupAnimation->Play();
    _afterRankAnimation->Play();
    SoundPlayer::SE().Play(OutgameSE::RankUp);
}
