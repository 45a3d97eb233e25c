#pragma once

#include "assets/caches/Cache.h"
#include "engine/graphics/Texture.h"

// Every icon, card picture and banner comes through here, by its path in the resource list:
//
//     TextureCache::Instance().GetOrLoadAsync("ondemand/stock_icon/stock_icon_00001.png")
//
// A picture is never worth a screen: one that cannot be fetched is null, as one that nobody lists, but is asked for
// again some seconds later. Past its budget of pixels it forgets everything at once; what is on the screen lives on
// with those who show it.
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
