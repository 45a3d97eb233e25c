#include "features/medley/booth/SetlistShareView.h"

#include "assets/downloads/RequestException.h"
#include "engine/graphics/world/Camera.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Waits.h"
#include "framework/input/InputBlockController.h"
#include "master/music/MusicMaster.h"
#include "shared/services/DJBoothRecords.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(SetlistShareView);

Task<std::shared_ptr<RenderTexture>> SetlistShareView::RenderAsync(Shared::Services::DJBoothMedley setlist)
{
    constexpr int Width = 1200;
    constexpr int Height = 630;
    constexpr float PatienceSeconds = 10;

    // Input is blocked while the covers are loading, because a second press would change the picture that is still
    // being made. On a dead connection, loading could take a minute. So this fails after some seconds, and the player
    // is told to try again.
    const auto block = InputBlockController::BlockWithUsing();
    _picture->SetActive(true);
    const OnExit hide([this] { _picture->SetActive(false); });
    _title->SetText(setlist.Title);
    std::vector<Task<>> jackets;
    const auto musics = setlist.GetMusics();
    for (std::size_t slot = 0; slot < std::min(musics.size(), _jackets.size()); ++slot) {
        _musicNames[slot]->SetText(fmt::format("{}. {}", slot + 1, musics[slot]->Name));
        jackets.push_back(TextureExtensions::BindAsync(musics[slot]->GetTextureAsync(), _jackets[slot]));
    }
    const Task<> covers = WhenAll(std::move(jackets));
    co_await WhenAny(covers, Delay(PatienceSeconds));
    if (covers.IsRunning())
        throw Orvel::Network::RequestException(0, "The covers of the set list were not loaded in time");
    co_await NextFrame();

    const auto target = std::make_shared<RenderTexture>(Width, Height);
    _camera->SetTarget(target);
    _camera->Render();
    _camera->SetTarget(nullptr);
    co_return target;
}
