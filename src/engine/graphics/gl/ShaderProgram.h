#pragma once

#include "engine/graphics/Material.h"

#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

class Texture;

// One shader of content/shaders/, compiled with one set of keywords. Programs last as long as the device.
class ShaderProgram {
public:
    // The uniforms that the renderer sets. All others come from the material.
    struct Inputs {
        Texture* mainTexture = nullptr;
        Texture* backdrop = nullptr;
        std::span<const Vector4> roundClips;
    };

    // Returns the program for the material, and compiles it when it is first needed. Without a material, the program
    // draws the plain picture. It does so too when the shader is missing or does not compile; an error is then logged.
    static const ShaderProgram& For(const Material* material, bool isTextured, int roundClipCount, bool isStencil);

    // Throws when the shader does not compile, with the compiler's message.
    ShaderProgram(std::string_view shader, std::string_view definitions);

    bool ReadsBackdrop() const { return _readsBackdrop; }
    void Use(const Material* material, const Inputs& inputs) const;

private:
    struct Uniform {
        std::string name;
        int location = 0;
        unsigned type = 0;
    };

    unsigned _program = 0;
    std::vector<Uniform> _uniforms;
    bool _readsBackdrop = false;
};

} // namespace Engine
