#include "ui/effects/TextureExtensions.h"

#include "assets/caches/TextureCache.h"
#include "engine/base/OnExit.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/files/Png.h"

namespace TextureExtensions {
namespace {

constexpr const char* LoadingShader = "QZV/UI/Loading";

// A load that is running, and the original material and alpha of the graphic, which are restored when the load ends.
struct Loading {
    std::shared_ptr<Material> material;
    float alpha = 1;
    Task<std::shared_ptr<Texture>> load;
    std::uint64_t number = 0;
};

// All loads that are running, indexed by the graphic that shows the placeholder.
std::map<Ref<Graphic>, Loading>& Loadings()
{
    static std::map<Ref<Graphic>, Loading> loadings;
    return loadings;
}

// Shows the placeholder, and cancels the load that was running for this graphic. Returns a number for EndLoading(),
// which identifies the new load.
std::uint64_t BeginLoading(Ref<Graphic> graphic, Task<std::shared_ptr<Texture>> load, LoadingLook look)
{
    static std::uint64_t count = 0;

    // If the graphic is a clone of one that was loading, it already has the material of the placeholder. This material
    // is not stored, because EndLoading() would otherwise show the placeholder again.
    const std::shared_ptr<Material> material = graphic->GetMaterial();
    const bool isPlaceholder = material && material->Shader() == LoadingShader;
    Loading& loading =
        Loadings().try_emplace(graphic, isPlaceholder ? nullptr : material, graphic->Alpha()).first->second;
    // If the graphic has got a new material since the previous load began, the new material will be restored, and not
    // the old one.
    if (!isPlaceholder)
        loading.material = material;

    graphic->SetMaterial(GetLoadingMaterial(*graphic));
    graphic->SetAlpha(look == LoadingLook::Transparent ? 0 : loading.alpha);

    const std::uint64_t number = ++count;
    loading.number = number;
    // Cancel() continues the code that was waiting for the previous load. This code may already begin another load, so
    // Cancel() must be called last.
    std::exchange(loading.load, std::move(load)).Cancel();
    return number;
}

// Ends the load with this number, and restores the original material and alpha of the graphic. If a newer load has
// begun, does nothing and returns false. Also returns false when the graphic has been destroyed.
bool EndLoading(Ref<Graphic> graphic, std::uint64_t number)
{
    const auto entry = Loadings().find(graphic);
    if (entry == Loadings().end() || entry->second.number != number)
        return false;
    const Loading loading = std::move(entry->second);
    Loadings().erase(entry);
    if (graphic) {
        graphic->SetMaterial(loading.material);
        graphic->SetAlpha(loading.alpha);
    }
    return bool(graphic);
}

void Put(std::shared_ptr<Texture> texture, Image& image)
{
    image.SetPicture(Picture::From(std::move(texture)));
}

void Put(std::shared_ptr<Texture> texture, TextureImage& image)
{
    image.SetTexture(std::move(texture));
}

template <class Shown> Task<> LoadAsync(Task<std::shared_ptr<Texture>> load, Ref<Shown> image, LoadingLook look)
{
    const std::uint64_t number = BeginLoading(image, load, look);
    const OnExit restoreAfterFailure([&] { EndLoading(image, number); });

    const std::optional<std::shared_ptr<Texture>> texture = co_await CatchCancel(load);
    if (!EndLoading(image, number))
        co_return;
    if (!texture)
        co_await CancelHere();
    Put(*texture, *image);
}

} // namespace

TextureSource::TextureSource(const std::string& path) : Load(TextureCache::Instance().GetOrLoadAsync(path)) {}

Task<> BindAsync(TextureSource source, Ref<Image> image, LoadingLook look)
{
    return LoadAsync(std::move(source.Load), image, look);
}

Task<> BindAsync(TextureSource source, Ref<TextureImage> image, LoadingLook look)
{
    return LoadAsync(std::move(source.Load), image, look);
}

void StopLoading(Ref<Graphic> image)
{
    const auto entry = Loadings().find(image);
    if (entry == Loadings().end())
        return;
    const Task<std::shared_ptr<Texture>> load = entry->second.load;
    EndLoading(image, entry->second.number);
    load.Cancel();
}

std::shared_ptr<Material> GetLoadingMaterial(const Graphic& graphic)
{
    static std::map<std::pair<float, float>, std::shared_ptr<Material>> materials;

    const Vector2 size = Max(graphic.GetRect()->Size(), {1, 1});
    std::shared_ptr<Material>& material = materials[{size.x, size.y}];
    if (!material) {
        material = std::make_shared<Material>(LoadingShader);
        material->SetFloat("_ScaleX", 100 / size.x);
        material->SetFloat("_ScaleY", 100 / size.y);
    }
    return material;
}

std::shared_ptr<Texture> ToTexture2D(RenderTexture& target)
{
    return std::make_shared<Texture>(target.ReadPixels(), TextureOptions{.readable = true});
}

void SaveFile(Texture& texture, const std::filesystem::path& path)
{
    WritePng(path, texture.ReadPixels());
}

} // namespace TextureExtensions

void ShowTexture(TextureExtensions::TextureSource source, Ref<Image> image, LoadingLook look)
{
    TextureExtensions::BindAsync(std::move(source), image, look).Forget();
}

void ShowTexture(TextureExtensions::TextureSource source, Ref<TextureImage> image, LoadingLook look)
{
    TextureExtensions::BindAsync(std::move(source), image, look).Forget();
}
