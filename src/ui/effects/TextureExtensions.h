#pragma once

#include "engine/graphics/Image.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/TextureImage.h"
#include "engine/tasks/Task.h"

#include <filesystem>
#include <memory>
#include <string>

// What an image shows until its texture has loaded.
enum class LoadingLook { Placeholder, Transparent };

// Functions that show a texture as soon as it has loaded, and that save textures which were drawn by the game.
namespace TextureExtensions {

// The texture to show, given as a task that loads it, or as a path in the resource list.
struct TextureSource {
    TextureSource(Task<std::shared_ptr<Texture>> load) : Load(std::move(load)) {}
    TextureSource(const std::string& path);

    Task<std::shared_ptr<Texture>> Load;
};

// Shows a placeholder until the texture has loaded. Loading another texture into the same image cancels the first load,
// so recycled cells can simply call this again. When the load ends or fails, the image gets its original material and
// alpha back. If the load fails, the returned task fails too.
Task<> BindAsync(TextureSource source, Ref<Image> image, LoadingLook look = LoadingLook::Placeholder);
Task<> BindAsync(TextureSource source, Ref<TextureImage> image, LoadingLook look = LoadingLook::Placeholder);

// Cancels the image's load, if there is one. Call it before the image shows something else. Otherwise the loaded
// texture would replace the new picture.
void StopLoading(Ref<Graphic> image);

// Returns the material that a graphic has while its texture is loading. Graphics of the same size share it.
std::shared_ptr<Material> GetLoadingMaterial(const Graphic& graphic);

// Returns a copy of the target's current content, whose pixels can be read.
std::shared_ptr<Texture> ToTexture2D(RenderTexture& target);
// Saves the texture as PNG. Creates missing folders and replaces an existing file.
void SaveFile(Texture& texture, const std::filesystem::path& path);

} // namespace TextureExtensions

// Like BindAsync, for callers that do not need to know when the texture has loaded:
// `ShowTexture(music->GetTextureAsync(), _jacket)`.
void ShowTexture(TextureExtensions::TextureSource source, Ref<Image> image,
                 LoadingLook look = LoadingLook::Placeholder);
void ShowTexture(TextureExtensions::TextureSource source, Ref<TextureImage> image,
                 LoadingLook look = LoadingLook::Placeholder);
