#pragma once

#include "assets/loaders/IAssetLoader.h"
#include "core/Json.h"
#include "core/Serializer.h"

// These functions load data files as records. The result is null when the file is missing. When the file is malformed,
// the task fails with SerializationError.
namespace AssetLoaderExtensions {

template <class T> Task<std::shared_ptr<T>> LoadMessagePackAsync(std::shared_ptr<IAssetLoader> loader, std::string path)
{
    const std::optional<Bytes> bytes = co_await loader->LoadAsync<Bytes>(std::move(path));
    co_return bytes ? Deserialize<std::shared_ptr<T>>(*bytes) : nullptr;
}

template <class T> Task<std::shared_ptr<T>> LoadJsonAsync(std::shared_ptr<IAssetLoader> loader, std::string path)
{
    const std::optional<std::string> text = co_await loader->LoadAsync<std::string>(std::move(path));
    co_return text ? std::make_shared<T>(FromJson<T>(*text)) : nullptr;
}

} // namespace AssetLoaderExtensions
