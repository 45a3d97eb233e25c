#include "live/scene/LiveLessonManager.h"

#include "assets/caches/TextureCache.h"
#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/TextureImage.h"
#include "engine/graphics/WarmUp.h"
#include "master/music/ChartMaster.h"
#include "ui/screen/CameraAdjuster.h"

REGISTER_COMPONENT(LiveLessonManager);

namespace {

// Returns null when the picture cannot be loaded. The slot for the picture then stays empty.
Task<std::shared_ptr<Texture>> LoadLessonPictureAsync(std::string path)
{
    if (path.empty() || path.starts_with('/') || path.contains(".."))
        co_return nullptr;
    const auto picture = co_await Outcome(TextureCache::Instance().GetOrLoadAsync("ondemand/Tutorial/" + path));
    co_return picture ? *picture : nullptr;
}

} // namespace

Task<> LiveLessonManager::InitializeAsync(int chartId)
{
    std::vector<Task<Page>> loads;
    for (const ChartLessonMaster* row : ChartLessonMaster::GetList()) {
        if (row->ChartId == chartId)
            loads.push_back(LoadPageAsync(row));
    }
    const std::vector<Page> pages = co_await WhenAll(std::move(loads));
    _pages.assign(pages.begin(), pages.end());
    for (const Page& page : pages) {
        Show(page);
        co_await WarmUpAsync({GetNode()}, WithInactive);
    }
}

Task<LiveLessonManager::Page> LiveLessonManager::LoadPageAsync(const ChartLessonMaster* row)
{
    std::vector<Task<std::shared_ptr<Texture>>> loads;
    for (const std::string& path : row->ImagePaths)
        loads.push_back(LoadLessonPictureAsync(path));
    co_return Page{row, co_await WhenAll(std::move(loads))};
}

void LiveLessonManager::UpdateView(int measureIndex)
{
    if (_pages.empty() || _pages.front().Row->MeasureIndex > measureIndex)
        return;
    Show(_pages.front());
    for (int index = 0; index < _highlights.Count(); ++index)
        _highlights[index]->SetActive(std::ranges::count(_pages.front().Row->ImagePaths, _highlightPictures->at(index))
                                      > 0);
    SetActive(!_pages.front().Row->Text.empty());
    _pages.pop_front();
}

void LiveLessonManager::Update()
{
    _group->SetAlpha(Clock::Scale() > 0 ? 1 : 0);
}

void LiveLessonManager::Show(const Page& page)
{
    _text->SetText(page.Row->Text);
    for (int slot = 0; slot < _images.Count(); ++slot) {
        const std::shared_ptr<Texture> picture = At(page.Pictures, slot);
        _images[slot]->SetActive(picture != nullptr);
        _images[slot]->SetTexture(picture);
        if (!picture)
            continue;
        _images[slot]->NativeSize();
        const Ref<Rect> rect = _images[slot]->GetRect();
        rect->SetSizeDelta(rect->SizeDelta() * _cameraAdjuster->Scale);
    }
}
