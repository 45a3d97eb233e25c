#pragma once

#include "engine/graphics/Bitmap.h"

#include <functional>
#include <mutex>

namespace Engine {

// Pixels that are decoded once, by the thread that first needs them or has time for them. Others wait for it.
class LatePixels {
public:
    explicit LatePixels(std::function<Bitmap()> decode) : _decode(std::move(decode)) {}

    void Decode()
    {
        std::call_once(_isDecoded, [this] { _pixels = _decode(); });
    }
    Bitmap Take()
    {
        Decode();
        _decode = nullptr; // it holds what it decodes
        return std::move(_pixels);
    }

private:
    std::function<Bitmap()> _decode;
    std::once_flag _isDecoded;
    Bitmap _pixels;
};

} // namespace Engine
