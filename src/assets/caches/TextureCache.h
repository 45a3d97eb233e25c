#pragma once

#include "assets/caches/Cache.h"
#include "engine/graphics/Texture.h"

// Loads icons, card pictures and banners by their paths in the resource list, and keeps them in memory:
//
//     TextureCache::Instance().GetOrLoadAsync("ondemand/stock_icon/stock_icon_00001.png")
//
// The result is null if the path is not in the list, and also if the download fails, so that a screen can open without
// the picture. Some seconds after a failed download, the picture can be requested again.
//
// When the pictures exceed the pixel budget, the cache drops all of them at once. Pictures on the screen stay in
// memory, because their nodes hold references to them.
class TextureCache final : public Orvel::AssetManagement::Cache<Texture> {
public:
    static constexpr int LimitPixels = 25'000'000;
    static constexpr int ParallelLoadLimit = 5;

    static TextureCache& Instance();

    void ClearAll() override;
    void SetPixelBudget(int pixels) { _pixelBudget = pixels; }

private:
    Task<std::shared_ptr<Texture>> LoadAsync(std::string name) override;
    Task<std::shared_ptr<Texture>> FetchAndReadAsync(std::string name);
    Task<> ForgetLaterAsync(std::string name);

    int _pixelBudget = LimitPixels;
    std::int64_t _totalLoadedPixels = 0;
    int _loadingCount = 0;
};
