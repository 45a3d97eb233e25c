#include "features/music/detail/MovieModeButton.h"

#include "app/links/LinkTargets.h"
#include "assets/downloads/DownloadModule.h"
#include "assets/downloads/RevisionManager.h"
#include "features/music/MusicSelectSaveData.h"
#include "framework/appbase/Popup.h"
#include "framework/ui/OnPress.h"
#include "master/items/ExchangeMaster.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "ui/NumberExtensions.h"

REGISTER_COMPONENT(MovieModeButton);

void MovieModeButton::SetData(std::shared_ptr<ChartModel> chart)
{
    _chart = std::move(chart);
    SetActive(_chart->Master->Music()->HasMovie);
    _movieOnObject->SetActive(_chart->IsMovieMode());
    _movieOffObject->SetActive(!_chart->IsMovieMode());
}

void MovieModeButton::OnWake()
{
    OnPress(this, _button, [this] { return ToggleAsync(); });
}

Task<> MovieModeButton::ToggleAsync()
{
    const MusicMaster* music = _chart->Master->Music();
    if (_chart->IsMovieMode())
        MovieModeSaveData::Instance().OnMusicIds.erase(music->Id);
    else if (!Player::HasMovie(music->Id))
        co_return co_await ExplainLockAsync(music);
    else if (co_await OfferDownloadAsync(music))
        MovieModeSaveData::Instance().OnMusicIds.insert(music->Id);
    MovieModeSaveData::Instance().Save();
    SetData(_chart);
}

Task<bool> MovieModeButton::OfferDownloadAsync(const MusicMaster* music)
{
    constexpr int WorkerCount = 8;
    const std::vector<DownloadFile> missing = RevisionManager::Instance()->GetNeedsDownloadFiles({music->MoviePath()});
    if (missing.empty())
        co_return true;
    const std::string question = Format(CommonTextType::MVDownloadConfirm, NumberExtensions::ToMB(TotalSize(missing)));
    if (!co_await Popup().ShowOkCancelPopupAsync(question))
        co_return false;
    co_await DownloadModule::DownloadAsync(missing, WorkerCount, true);
    co_return true;
}

Task<> MovieModeButton::ExplainLockAsync(const MusicMaster* music)
{
    using enum CommonTextType;
    const ExchangeItemMaster* offer = ExchangeItemMaster::FirstOrDefault([music](const ExchangeItemMaster* item) {
        return item->RewardCategory == RewardCategory::Movie && item->RewardId == music->Id && item->IsValidTerm();
    });
    if (!offer)
        co_await Popup(MVLocked).ShowOkPopupAsync(MVNotUnlocked, Close);
    else if (co_await Popup(MVLocked).ShowOkCancelPopupAsync(MVNotUnlocked, Close, ToExchangeShop))
        SceneLink::Open(LinkItems(fmt::format("ExchangeShopTop,{}", offer->ExchangePrimaryKey)));
}
