#include "debug/wander/Album.h"

#include "debug/wander/Catalogue.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/files/Png.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Label.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/PopupObserver.h"
#include "framework/scene/SceneManager.h"

#include <fstream>

namespace {

// Less than anybody takes to press the next button.
constexpr double RestSeconds = 0.1;

} // namespace

Album::Album(std::filesystem::path folder) : _folder(std::move(folder))
{
    create_directories(_folder);
    SceneManager::OnOpened.Add(this, [this] { Await(SceneManager::CurrentSceneName()); });
    Orvel::Popup::PopupObserver::Instance().OnShowPopup().Subscribe(
        this, [this](Ref<Component> frame) { Await(Catalogue::NameOfPopup(*frame->GetNode())); });
    Orvel::Popup::PopupObserver::Instance().OnHidePopup().Subscribe(this, [this](Ref<Component>) { Await(""); });
    Frame::Hook(FrameStep::End, this, [this] { Look(); });
}

void Album::Await(std::string name)
{
    _awaited = std::move(name);
    _awaitedSince = Clock::RealTime();
}

void Album::Look()
{
    if (_awaited.empty() || InputBlockController::IsBlocking() || Clock::RealTime() < _awaitedSince + RestSeconds)
        return;
    const std::filesystem::path file = _folder / (std::exchange(_awaited, "") + ".png");
    if (exists(file))
        return;
    WritePng(file, Renderer::Snapshot());

    std::ofstream cutOff(_folder / "cut-off.txt", std::ios::app);
    for (const Ref<Label>& label : FindEverywhere<Label>()) {
        if (label->IsActiveAndEnabled() && label->IsCutOff())
            cutOff << fmt::format("{}: {}: {}\n", file.stem().string(), label->GetNode()->Path(),
                                  label->TextWithoutTags());
    }
}
