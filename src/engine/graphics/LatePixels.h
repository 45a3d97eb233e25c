#pragma once

#include "engine/graphics/Bitmap.h"

#include <functional>
#include <mutex>

namespace Engine {

// Pixels that are decoded only once, when a thread first asks for them. A thread that asks while another one decodes
// them waits until they are ready.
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
        _decode = nullptr; // frees the encoded data, which the function has captured
        return std::move(_pixels);
    }

private:
    std::function<Bitmap()> _decode;
    std::once_flag _isDecoded;
    Bitmap _pixels;
};

} // namespace Engine
