#include "debug/wander/Album.h"

#include "core/Log.h"
#include "debug/wander/Catalogue.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/files/Png.h"
#include "engine/input/Input.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Label.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/PopupObserver.h"
#include "framework/scene/SceneManager.h"

#include <fstream>

namespace {

// The time in which nearly every screen fades in completely.
constexpr double RestSeconds = 1;
// The album keeps one picture of each screen. A new picture replaces it only if the screen had been open for longer
// when the new one was taken, by at least this many seconds, because more of the screen has then faded in.
constexpr double LeastGain = 0.4;

} // namespace

Album::Album(std::filesystem::path folder) : _folder(std::move(folder))
{
    create_directories(_folder);
    SceneManager::OnOpened.Add(this, [this] { OnShownChanged(); });
    Orvel::Popup::PopupObserver::Instance().OnShowPopup().Subscribe(this, [this](Ref<Component> frame) {
        _popups.push_back(frame);
        OnShownChanged();
    });
    Orvel::Popup::PopupObserver::Instance().OnHidePopup().Subscribe(this, [this](Ref<Component> frame) {
        std::erase(_popups, frame);
        OnShownChanged();
    });
    InputBlockController::OnBlock().Subscribe(this, [this] { TakePictureBeforeChange(); });
    Frame::Hook(FrameStep::Early, this, [this] {
        if (Pointer::Pressed() || !Input::KeyStrokes().empty())
            TakePictureBeforeChange();
    });
    Frame::Hook(FrameStep::End, this, [this] { TakePictureAtRest(); });
}

Album::~Album()
{
    WritePicture();
}

std::string Album::NameOfShown()
{
    // Some popups are destroyed together with their screen, and OnHidePopup does not tell of them.
    std::erase_if(_popups, [](const Ref<Component>& frame) { return !frame; });
    return _popups.empty() ? SceneManager::CurrentSceneName() : Catalogue::NameOfPopup(*_popups.back()->GetNode());
}

// When the disk is full, the picture is lost. The error is only logged, so that OnShownChanged() can go on.
void Album::WritePicture()
{
    if (const std::optional<Bitmap> picture = std::exchange(_picture, {}))
        RunGuarded([&] { WritePng(FileOf(_shown), *picture); });
}

void Album::OnShownChanged()
{
    WritePicture();
    _shown = NameOfShown();
    _shownSince = Clock::RealTime();
    if (exists(FileOf(_shown))) // a picture from an earlier run is not taken again
        _secondsShown.try_emplace(_shown, RestSeconds);
}

void Album::TakePictureAtRest()
{
    if (InputBlockController::IsBlocking())
        _shownSince = Clock::RealTime();
    else if (Clock::RealTime() - _shownSince >= RestSeconds)
        TakePicture(RestSeconds);
}

// Called when something is pressed, and just before input becomes blocked. In both cases, the screen or popup may be
// about to close, so the picture is taken now. Does nothing while input is already blocked.
void Album::TakePictureBeforeChange()
{
    const double seconds = Clock::RealTime() - _shownSince;
    if (!InputBlockController::IsBlocking() && seconds > 0)
        TakePicture(std::min(seconds, RestSeconds - LeastGain));
}

void Album::TakePicture(double seconds)
{
    const auto former = _secondsShown.find(_shown);
    if (_shown.empty() || (former != _secondsShown.end() && seconds < former->second + LeastGain))
        return;
    _secondsShown[_shown] = seconds;
    _picture = Renderer::Snapshot();
    ListTextsCutOff();
}

void Album::ListTextsCutOff()
{
    std::ofstream list(_folder / "cut-off.txt", std::ios::app);
    for (const Ref<Label>& label : FindEverywhere<Label>()) {
        if (!label->IsActiveAndEnabled() || !label->IsCutOff())
            continue;
        const std::string line =
            fmt::format("{}: {}: {}\n", _shown, label->GetNode()->Path(), label->TextWithoutTags());
        if (_cutOff.insert(line).second)
            list << line;
    }
}
