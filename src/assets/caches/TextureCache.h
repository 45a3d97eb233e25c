#pragma once

#include "assets/caches/Cache.h"
#include "engine/graphics/Texture.h"

// Loads all icons, card pictures and banners, by their paths in the resource list, and keeps them:
//
//     TextureCache::Instance().GetOrLoadAsync("ondemand/stock_icon/stock_icon_00001.png")
//
// A missing picture must not stop a screen. So if a picture cannot be downloaded, the result is null, as for a path
// that is not in the list; but some seconds later, it can be requested again. When the pictures exceed the pixel
// budget, the cache forgets all of them at once. Those on the screen stay in memory, because the nodes that show them
// hold them.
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
