#include "features/medley/select/MedleyMusicSelectWindowView.h"

#include "assets/sound/SoundExtensions.h"
#include "engine/canvas/Rect.h"
#include "engine/tasks/Combinators.h"
#include "features/medley/select/MedleyAutoMixConfirmPopup.h"
#include "features/medley/select/MedleyMusicSelectCell.h"
#include "features/medley/select/MixTestSoundManager.h"
#include "features/music/select/MusicSelectModule.h"
#include "features/shop/SubscriptionIAPManager.h"
#include "framework/appbase/Popup.h"
#include "framework/appbase/SimplePopup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMixMaster.h"
#include "shared/Player.h"
#include "shared/logic/SongListGenerator.h"
#include "ui/scrolling/Swapper.h"

REGISTER_COMPONENT(MedleyMusicSelectWindowView);

namespace {

// Returns the part of the song that is played in this section of a medley. Some songs have no part for the sections
// Begin or End. Then their part for Middle is used, as in the medley itself.
const MusicMixMaster& MixOf(const MusicMaster* music, ChartSectionType section)
{
    const MusicMixMaster* middle = MusicMixMaster::Get({music->Id, ChartSectionType::Middle});
    return *MusicMixMaster::GetOrDefault({music->Id, section}, middle);
}

} // namespace

void MedleyMusicSelectWindowView::Initialize(std::shared_ptr<Musics> musics, Ref<MusicSelectModule> musicSelect)
{
    _musics = std::move(musics);
    _musicSelect = musicSelect;
    _swapper->Initialize();
    UpdateViews();

    for (std::size_t slot = 0; slot < _cells.size(); ++slot) {
        OnPress(this, _cells[slot]->GetButton(), [this, slot] { PressSlot(slot); });
        OnPress(this, _cells[slot]->DeleteButton(), [this, slot] {
            _musics->at(slot) = nullptr;
            UpdateViews();
        });
    }
    _musicSelect->OnOpeningFilter().Subscribe(this, [this](bool isOpening) {
        _isFilterOpening = isOpening;
        UpdateViews();
    });
    OnPress(this, _autoSwapButton, [this] { return InvokeAutoSwapAsync(Candidates()); });
    OnPress(this, _decideButton, [this] {
        std::vector<int> ids;
        for (const MusicMaster* music : *_musics)
            ids.push_back(music->Id);
        _onDecide.Emit(ids);
    });
    ShowMixTestButtons().Forget();
}

void MedleyMusicSelectWindowView::OnSelectChart(ChartItem chart)
{
    _lastSelectMusic = chart->Master->Music();
}

void MedleyMusicSelectWindowView::UpdateViews()
{
    for (std::size_t slot = 0; slot < _cells.size(); ++slot)
        _cells[slot]->SetData(_musics->at(slot));
    for (std::size_t seam = 0; seam < _mixTestButtons.size(); ++seam)
        _mixTestButtons[seam]->SetActive(_musics->at(seam) && _musics->at(seam + 1));
    const auto emptySlots = std::ranges::count(*_musics, nullptr);
    _decideButton->SetInteractable(emptySlots == 0);
    _swapper->SetInteractable(!_isFilterOpening && emptySlots < std::ssize(*_musics));
}

void MedleyMusicSelectWindowView::PressSlot(std::size_t slot)
{
    if (_swapper->IsActive()) {
        const auto swap = [this](int first, int second) -> Task<> {
            std::swap(_musics->at(first), _musics->at(second));
            UpdateViews();
            return {};
        };
        _swapper->SelectSwapTargetAsync(static_cast<int>(slot), _cells[slot]->GetNode()->Get<Rect>(), swap).Forget();
    } else if (Player::IsOwnedMusic(_lastSelectMusic)) {
        _musics->at(slot) = _lastSelectMusic;
        UpdateViews();
    } else {
        _musicSelect->ShowDetailPopupAsync(_lastSelectMusic).Forget();
    }
}

MedleyMusicSelectWindowView::Musics MedleyMusicSelectWindowView::Candidates() const
{
    Musics musics;
    for (const ChartItem& chart : _musicSelect->FilteredCharts()) {
        const MusicMaster* music = chart->Master->Music();
        if (std::ranges::count(musics, music) == 0 && Player::IsOwnedMusic(music))
            musics.push_back(music);
    }
    return musics;
}

Task<> MedleyMusicSelectWindowView::InvokeAutoSwapAsync(Musics candidates)
{
    using enum CommonTextType;
    Musics musics = *_musics;
    std::erase(musics, nullptr);
    if (musics.size() < _musics->size()) {
        if (candidates.empty())
            co_return co_await Popup(Error).ShowOkPopupAsync(CannotAutoMixDueToFilterSettings);
        musics = SongListGenerator::FillSongList(musics, candidates, static_cast<int>(_musics->size()));
    }
    const Musics order = SongListGenerator::Generate(musics);
    if (order == *_musics)
        co_return co_await Popup(AutoMix).ShowOkPopupAsync(MusicOrderNotChangedByAutoMix);
    if (!co_await OpenPopupAsync<MedleyAutoMixConfirmPopup>(order))
        co_return;
    *_musics = order;
    UpdateViews();
}

Task<> MedleyMusicSelectWindowView::ShowMixTestButtons()
{
    if (!co_await SubscriptionIAPManager::IsSubscribedLivePassAsync())
        co_return;
    _mixTestContainer->SetActive(true);
    for (std::size_t seam = 0; seam < _mixTestButtons.size(); ++seam)
        OnPress(this, _mixTestButtons[seam], [this, seam] { return TestMixAsync(seam); });
}

// Plays the transition from the song in this slot to the next one. Meanwhile a popup is open. It closes by itself after
// the transition. If the player closes it earlier, the transition stops.
Task<> MedleyMusicSelectWindowView::TestMixAsync(std::size_t slot)
{
    using enum ChartSectionType;
    const std::size_t next = slot + 1;
    const MusicMixMaster& from = MixOf(_musics->at(slot), slot == 0 ? Begin : Middle);
    const MusicMixMaster& to = MixOf(_musics->at(next), next + 1 == _musics->size() ? End : Middle);

    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>();
    popup->SetTitle(CommonTextType::MixTest);
    co_await popup->AddTextAsync(CommonTextType::MixTestDescription);
    const auto element = co_await popup->AddBottomButtonAsync();
    element->SetText(GetText(CommonTextType::Close));
    SoundExtensions::AddSE(element->GetButton()->OnClick, OutgameSE::Cancel);
    Task<> closing = element->GetButton()->NextClick();
    Task<> playing = _soundManager->PlayAsync(from, to);
    co_await popup->ShowAsync();
    const auto test = co_await Outcome(Race(std::move(playing), std::move(closing)));
    co_await popup->HideAsync();
    test.Rethrow();
}
