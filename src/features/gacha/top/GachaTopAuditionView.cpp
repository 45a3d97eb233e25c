#include "features/gacha/top/GachaTopAuditionView.h"

#include "assets/caches/TextureCache.h"
#include "engine/graphics/Image.h"
#include "features/gacha/GachaSaveData.h"
#include "framework/appbase/SimplePopup.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/elements/ImageElement.h"
#include "framework/popup/elements/SmallElements.h"
#include "framework/ui/OnPress.h"
#include "master/gacha/GachaMaster.h"
#include "shared/services/GachaRecords.h"

REGISTER_COMPONENT(GachaTopAuditionView);

void GachaTopAuditionView::OnWake()
{
    OnPress(this, _gachaResultButton, [this] { _onClickResult.Emit(_master); });
}

void GachaTopAuditionView::Render(const GachaDrawMaster* draw, const Shared::Services::GachaAuditionCount& count)
{
    _master = draw;
    const GachaMaster* gacha = draw ? draw->Gacha() : nullptr;
    const bool isAudition = gacha && gacha->Type == GachaType::Audition;
    SetActive(isAudition);
    if (!isAudition)
        return;
    _textLeftLimit->SetText(Format(CommonTextType::AuditionGachaLimitCount, gacha->StepLoopCount - count.LimitCount));
    _objLeftLimit->SetActive(gacha->StepLoopCount > 0);
    _gachaResultButton->SetInteractable(gacha->StepLoopCount == 0 || count.LimitCount < gacha->StepLoopCount);
    _gachaResultButton->SetActive(count.AuditionCount >= draw->DrawLimit);
}

Task<> GachaTopAuditionView::ShowDescriptionPopupAsync(const GachaMaster* gacha)
{
    constexpr int Audition = std::to_underlying(GachaType::Audition);
    if (!gacha || !gacha->IsValidTerm() || GachaSaveData::Load().CheckedGachaTypes.contains(Audition))
        co_return;

    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>();
    popup->SetTitle(CommonTextType::AuditinGachaDescriptionPopUpHeader);
    co_await popup->AddCloseButtonAsync();
    const auto scroll = co_await popup->AddComponentAsync<Orvel::Popup::ScrollElement>();
    const auto image =
        co_await popup->CreateComponentAsync<Orvel::Popup::ImageElement>(scroll->GetScrollLayout()->GetNode());
    {
        const auto block = InputBlockController::BlockWithUsing();
        const auto picture =
            co_await Outcome(TextureCache::Instance().GetOrLoadAsync("ondemand/gacha/audition/description.jpg"));
        if (picture)
            image->GetImage()->SetPicture(Picture::From(*picture));
    }
    co_await popup->ShowAsync();
    GachaSaveData::Load().CheckGachaType(Audition);
}
