#include "ui/effects/TextureExtensions.h"

#include "engine/base/OnExit.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/files/Png.h"

namespace TextureExtensions {
namespace {

constexpr const char* LoadingShader = "QZV/UI/Loading";

// What a graphic looked like before it showed the placeholder, and which bind is to give that back.
struct OriginalLook {
    std::shared_ptr<Material> material;
    float alpha = 1;
    std::uint64_t latestBind = 0;
};

// Of the graphics that show the placeholder now.
std::map<Ref<Graphic>, OriginalLook>& OriginalLooks()
{
    static std::map<Ref<Graphic>, OriginalLook> looks;
    return looks;
}

// Gives the number of this bind.
std::uint64_t ShowPlaceholder(Ref<Graphic> graphic, bool isTransparent)
{
    static std::uint64_t binds = 0;

    // A copy that was made of a loading graphic has the placeholder for its own material.
    const std::shared_ptr<Material> material = graphic->GetMaterial();
    const bool isPlaceholder = material && material->Shader() == LoadingShader;
    OriginalLook& look =
        OriginalLooks().try_emplace(graphic, isPlaceholder ? nullptr : material, graphic->Alpha()).first->second;

    graphic->SetMaterial(GetLoadingMaterial(*graphic));
    graphic->SetAlpha(isTransparent ? 0 : look.alpha);
    return look.latestBind = ++binds;
}

// Tells whether the graphic is still there and was still waiting for this bind.
bool RestoreLook(Ref<Graphic> graphic, std::uint64_t bind)
{
    const auto entry = OriginalLooks().find(graphic);
    if (entry == OriginalLooks().end() || entry->second.latestBind != bind)
        return false;
    if (graphic) {
        graphic->SetMaterial(entry->second.material);
        graphic->SetAlpha(entry->second.alpha);
    }
    OriginalLooks().erase(entry);
    return bool(graphic);
}

template <class Loaded>
Task<> BindAsync(Task<std::shared_ptr<Loaded>> load, Ref<Graphic> graphic, bool transparentLoading,
                 std::function<void(std::shared_ptr<Texture>)> onFinish, CancelToken token)
{
    const std::uint64_t bind = ShowPlaceholder(graphic, transparentLoading);
    const OnExit restoreAfterFailure([&] { RestoreLook(graphic, bind); });

    // A row that has flown by fetches no picture.
    Owner listener;
    token.OnCancel(&listener, [load] { load.Cancel(); });
    const std::optional<std::shared_ptr<Loaded>> texture = co_await Quietly(load);
    if (!texture && !token.IsCancelled())
        co_await CancelHere();
    if (RestoreLook(graphic, bind) && !token.IsCancelled())
        onFinish(*texture);
}

} // namespace

Task<> BindAsync(Task<std::shared_ptr<Texture>> load, Ref<Image> image, CancelToken token, bool transparentLoading)
{
    const auto show = [image](std::shared_ptr<Texture> texture) { image->SetPicture(Picture::From(texture)); };
    return BindAsync(std::move(load), image, transparentLoading, show, token);
}

Task<> BindAsync(Task<std::shared_ptr<Texture>> load, Ref<TextureImage> image, CancelToken token,
                 bool transparentLoading)
{
    const auto show = [image](std::shared_ptr<Texture> texture) { image->SetTexture(texture); };
    return BindAsync(std::move(load), image, transparentLoading, show, token);
}

Task<> BindAsync(Task<std::shared_ptr<RenderTexture>> load, Ref<TextureImage> image, CancelToken token,
                 bool transparentLoading)
{
    const auto show = [image](std::shared_ptr<Texture> texture) { image->SetTexture(texture); };
    return BindAsync(std::move(load), image, transparentLoading, show, token);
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
