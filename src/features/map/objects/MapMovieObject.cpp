#include "assets/downloads/DownloadModule.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/sound/SoundPlayer.h"
#include "core/Files.h"
#include "core/Places.h"
#include "core/Random.h"
#include "engine/app/Application.h"
#include "engine/motion/Tween.h"
#include "engine/movie/Movie.h"
#include "features/map/MapBase.h"
#include "features/map/objects/MapMoviePopup.h"
#include "features/map/objects/MapStaticObject.h"
#include "framework/popup/PopupCreator.h"
#include "framework/ui/OnPress.h"
#include "master/town/MapObjectMaster.h"
#include "shared/services/ActionLogType.h"

using namespace Shared::Objects::ActionLogTypeExtensions;
using Shared::Services::ActionLogType;

namespace {

constexpr float fadeSeconds = 0.5f;

// A display on the map that plays the movies of one spot, one after the other. It is silent until the player taps it.
class MapMovieObject : public MapStaticObject {
    Task<> CreateAsync() override
    {
        std::vector<std::pair<float, const MapObjectMaster*>> order;
        for (const MapObjectMaster* row : MapObjectMaster::GetList()) {
            if (row->SpotPrimaryKey == Data->Master->SpotPrimaryKey && row->IsValidTerm())
                order.emplace_back(static_cast<float>(row->RandomWeight) + Random::Shared().Float(), row);
        }
        std::ranges::stable_sort(order, {}, &decltype(order)::value_type::first);
        for (const auto& [key, row] : order)
            _playList.push_back(row);

        _controller->OnStatusChanged.Add(this, [this](MovieStatus status) {
            if (status == MovieStatus::PlayEnd) {
                ++_movieIndex;
                PlayCurrent();
            }
        });
        _controller->SetVolume(0);
        Application::OnFocus.Add(this, [this](bool hasFocus) { _controller->Pause(!hasFocus); });
        PlayCurrent();
        ::OnPress(this, GetNode()->Find<Button>(), [this] { return OpenPopupAsync(); });
        return {};
    }

    const MapObjectMaster* Current() const
    {
        return _playList.empty() ? nullptr : _playList[_movieIndex % _playList.size()];
    }

    void PlayCurrent()
    {
        const MapObjectMaster* movie = Current();
        if (!movie)
            return;
        StartMovieAsync(movie).Forget();
        if (_popUp)
            _popUp->SetButtonsAsync(movie).Forget();
    }

    Task<> StartMovieAsync(const MapObjectMaster* movie)
    {
        _controller->SetAlpha(0);
        _controller->Stop();
        const std::string path = "plain/movie/ondemand/" + movie->FileName;
        const auto file = SafePath(Places::Persistent(), path);
        if (!file)
            co_return;
        co_await DownloadModule::DownloadAsync(RevisionManager::Instance()->GetNeedsDownloadFiles({path}),
                                               DownloadModule::WorkerCount, /*showUI=*/false);
        _controller->SetFile(*file);
        _controller->Play();
        Animate(this, Animated::Alpha(_controller), 1, fadeSeconds);
        Send(ActionLogType::MapMoviePlay, movie->Id);
    }

    // Opens the popup for the current movie. While the popup is open, the sound of the movie plays instead of the
    // music.
    Task<> OpenPopupAsync()
    {
        const MapObjectMaster* movie = Current();
        if (!movie)
            co_return;
        _popUp = co_await Orvel::Popup::PopupCreator::CreateAsync<MapMoviePopup>();
        _popUp->OnHide.Add(this, [this] {
            _controller->SetVolume(0);
            RaiseVolume(0, 1, [](float volume) { SoundPlayer::BGM().SetVolume(volume); });
        });
        BringIntoView();
        SoundPlayer::BGM().SetVolume(0);
        RaiseVolume(0, 1, [this](float volume) { _controller->SetVolume(_popUp ? volume : 0); });
        Send(ActionLogType::MapMoviePopup, movie->Id);
        co_await _popUp->ShowAsync();
        co_await _popUp->SetButtonsAsync(Current());
    }

    // Zooms in to 1.2, the largest zoom of the map, and moves the map so that the movie is seen through the transparent
    // window of the popup.
    void BringIntoView()
    {
        constexpr float Seconds = 0.4f;
        constexpr float Zoom = 1.2f;
        constexpr float AboveMiddle = 60;
        const Ref<MapBase> map = GetNode()->FindAbove<MapBase>();
        const Vector3 foot = GetRect()->LocalPosition();
        map->MoveTo(Vector2{foot.x, foot.y + GetRect()->Height() / 2 - AboveMiddle / Zoom}, Seconds, 0);
        map->ZoomTo(Zoom, Seconds, 0);
    }

    void RaiseVolume(float from, float to, std::function<void(float)> set)
    {
        Animate(this, Animated::From(from, std::move(set)), to, fadeSeconds);
    }

    // Restores the volume of the music. Otherwise the music would stay silent if the player left the map while the
    // popup is open.
    void OnDestroy() override { SoundPlayer::BGM().SetVolume(1); }

    Wired<Movie> _controller{this, "_controller"};
    std::vector<const MapObjectMaster*> _playList;
    std::size_t _movieIndex = 0;
    Ref<MapMoviePopup> _popUp;
};

} // namespace

REGISTER_COMPONENT(MapMovieObject, MapStaticObject);
