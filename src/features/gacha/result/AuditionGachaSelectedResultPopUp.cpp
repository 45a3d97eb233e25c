#include "features/gacha/result/AuditionGachaSelectedResultPopUp.h"

#include "features/gacha/result/GachaResultInfoPanel.h"
#include "master/gacha/GachaMaster.h"

REGISTER_COMPONENT(AuditionGachaSelectedResultPopUp, QZVPopupContentBase);

Task<> AuditionGachaSelectedResultPopUp::ShowAsync(std::vector<Shared::Services::GachaCard> drawCards, int sequence)
{
    return AwaitClosingAsync(OpenAsync(std::move(drawCards), sequence));
}

Task<> AuditionGachaSelectedResultPopUp::OpenAsync(std::vector<Shared::Services::GachaCard> drawCards, int sequence)
{
    SetTitle(CommonTextType::AuditionGachaSelect);
    co_await AddCloseButtonAsync(CommonTextType::Next, /*isPrimary*/ true);
    _infoPanel->SetResultSequence(sequence);
    co_await _infoPanel->PrepareGachaResultsAsync(std::move(drawCards), /*isRenderImmediately*/ true, GachaType::Normal,
                                                  /*canShowCardDetail*/ false);
    co_await ShowAsync();
}
