#pragma once

#include "engine/graphics/Material.h"

#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

class Texture;

// A shader of content/shaders/, compiled with one set of keywords. Programs are never destroyed.
class ShaderProgram {
public:
    // The uniforms that the renderer sets. All others come from the material.
    struct Inputs {
        Texture* mainTexture = nullptr;
        Texture* backdrop = nullptr;
        std::span<const Vector4> roundClips;
    };

    // Returns the program for the material, and compiles it when it is first needed. Null stands for the shader
    // "Plain", which draws the texture multiplied by the colour. "Plain" also replaces a shader that is missing or does
    // not compile, and an error is logged.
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
